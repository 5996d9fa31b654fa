import type { PhoneCheck } from "./phoneCheck";

/** The two parts of a stored phone number, which are joined by a blank. */
interface PhoneParts {
  /** As the country table writes it, or with a plus; empty when the text tells none. */
  code: string;
  number: string;
}

const SEPARATORS = /[\s().\-/\u2010-\u2015]/g;

export const joinPhone = (code: string, number: string) => `${code} ${number}`;

/** `callingCodes` are those of the country table. */
export function splitPhone(
  value: string,
  callingCodes: readonly string[],
  isWhole: PhoneCheck | undefined,
): PhoneParts {
  const blank = value.indexOf(" ");
  const { code, number } =
    blank < 0
      ? splitInternational(value.trim(), callingCodes)
      : { code: value.slice(0, blank), number: value.slice(blank + 1) };
  return { code, number: withoutRepeatedCode(code, number.replace(SEPARATORS, ""), isWhole) };
}

/** No calling code begins with another one, so at most one fits. */
function splitInternational(text: string, callingCodes: readonly string[]): PhoneParts {
  const code = text.startsWith("+") && callingCodes.find((each) => each && text.startsWith(`+${each}`));
  return code ? { code: `+${code}`, number: text.slice(code.length + 1) } : { code: "", number: text };
}

/**
 * Some type or store the calling code in front of the number too. National numbers may begin with the same
 * digits, as 91… in India does, so they go only where the number is whole without them and isn't with them.
 */
function withoutRepeatedCode(code: string, number: string, isWhole: PhoneCheck | undefined) {
  const digits = code.replace(/\D/g, "");
  if (!digits || !isWhole || !number.startsWith(digits)) return number;
  const rest = number.slice(digits.length);
  return isWhole(`+${digits}${rest}`) && !isWhole(`+${digits}${number}`) ? rest : number;
}

/**
 * What an edit of the number makes of the phone. Typing takes digits alone; a number that was pasted or filled
 * in may be written with separators and its own calling code.
 */
export function editPhone(
  current: PhoneParts,
  text: string,
  callingCodes: readonly string[],
  isWhole: PhoneCheck | undefined,
): PhoneParts | undefined {
  const isTyped = text.length <= current.number.length + 1;
  const { code, number } = isTyped
    ? { code: "", number: text }
    : splitInternational(text.replace(SEPARATORS, "").replace(/^00/, "+"), callingCodes);
  if (!/^\d*$/.test(number)) return undefined;

  const isOtherCode = code && code.slice(1) !== current.code.replace(/^\+/, "");
  const newCode = isOtherCode ? code.slice(1) : current.code;
  return { code: newCode, number: withoutRepeatedCode(newCode, number, isWhole) };
}
