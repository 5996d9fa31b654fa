import { phonePlans } from "#/components/inputs/phonePlans";
import { spellPhone } from "#/components/inputs/phoneValue";

/** With the calling code, and without a zero that is dialled at home alone. */
export function oneSpelling(typed: string): string {
  const [code, number = ""] = typed.split(" ");
  return `${code} ${spellPhone({ code, number }, phonePlans()).number}`;
}

/**
 * Signs in with the one spelling of a number and, if that is refused, once with the number as typed: older
 * accounts may know it with the zero that is dialled at home.
 */
export async function eitherSpelling<Answer>(
  typed: string,
  signIn: (phoneNumber: string) => Promise<Answer>,
  isRefused: (answer: Answer) => boolean,
): Promise<{ phoneNumber: string; answer: Answer }> {
  const phoneNumber = oneSpelling(typed);
  const answer = await signIn(phoneNumber);
  if (phoneNumber === typed || !isRefused(answer)) return { phoneNumber, answer };
  return { phoneNumber: typed, answer: await signIn(typed) };
}
