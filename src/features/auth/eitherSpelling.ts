import { phonePlans } from "#/components/inputs/phonePlans";
import { spellPhone } from "#/components/inputs/phoneValue";

/**
 * Signs in with the one spelling of a number and, if that is refused, once with the number as typed: older
 * accounts may know it with the zero that is dialled at home.
 */
export async function eitherSpelling<Answer>(
  typed: string,
  signIn: (phoneNumber: string) => Promise<Answer>,
  isRefused: (answer: Answer) => boolean,
): Promise<{ phoneNumber: string; answer: Answer }> {
  const [code, number = ""] = typed.split(" ");
  const phoneNumber = `${code} ${spellPhone({ code, number }, phonePlans()).number}`;
  const answer = await signIn(phoneNumber);
  if (phoneNumber === typed || !isRefused(answer)) return { phoneNumber, answer };
  return { phoneNumber: typed, answer: await signIn(typed) };
}
