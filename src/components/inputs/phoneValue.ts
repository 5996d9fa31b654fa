import type { SpellPhone } from "./phonePlans";

/** The two parts of a stored phone number, which are joined by a blank. */
export interface PhoneParts {
  /** As the country table writes it, or with a plus; empty when the text tells none. */
  code: string;
  number: string;
}

/** Contact cards copy the marks of the writing direction along. */
const SEPARATORS = /[\s().\-/\u2010-\u2015\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** The calling code and a number as this application writes them, also while it is being typed. */
const OWN_FORM = /^\+?[\d-]+ \d*$/;

const digitsOf = (code: string) => code.replace(/\D/g, "");

export const joinPhone = ({ code, number }: PhoneParts) => `${code} ${number}`;

/** `callingCodes` are those of the country table. */
export function splitPhone(
  value: string,
  callingCodes: readonly string[],
  spell: SpellPhone | undefined,
): PhoneParts {
  const [code, ...groups] = value.split(" ");
  const number = groups.join("").replace(SEPARATORS, "");
  const isOwnForm = OWN_FORM.test(value);
  // Numbers from elsewhere may be grouped without any code: "699 12 34 56", "222 20 00 01".
  const isCode = code.startsWith("+")
    ? isOwnForm
    : callingCodes.includes(code) && (isOwnForm || spell?.(`+${code}${number}`) !== undefined);
  return withoutRepeatedCode(
    isCode ? { code, number } : splitDialled(value.replace(SEPARATORS, ""), callingCodes, spell),
    spell,
  );
}

/** As dialled from abroad, "00237612345678". "00" may be a beginning of anything until the number is whole. */
function splitDialled(
  text: string,
  callingCodes: readonly string[],
  spell: SpellPhone | undefined,
): PhoneParts {
  const international = splitInternational(text.replace(/^00/, "+"), callingCodes);
  const isWhole = spell?.(`${international.code}${international.number}`) !== undefined;
  return isWhole ? international : splitInternational(text, callingCodes);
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
function withoutRepeatedCode({ code, number }: PhoneParts, spell: SpellPhone | undefined): PhoneParts {
  const digits = digitsOf(code);
  if (!digits || !spell || !number.startsWith(digits)) return { code, number };
  const rest = number.slice(digits.length);
  return { code, number: spell(`+${digits}${rest}`) && !spell(`+${digits}${number}`) ? rest : number };
}

/**
 * The one spelling of a whole number: without the zero that is dialled at home alone, as in France, or that people
 * add where there is none, as in Cameroon, and with the one that belongs to it, as in Italy.
 */
export function spellPhone({ code, number }: PhoneParts, spell: SpellPhone | undefined): PhoneParts {
  const start = `+${digitsOf(code)}`;
  const spelt = spell?.(`${start}${number}`) ?? spell?.(`${start}${number.replace(/^0/, "")}`);
  return { code, number: spelt?.startsWith(start) ? spelt.slice(start.length) : number };
}

/**
 * What an edit of the number makes of the phone. Typing takes digits alone; a number that was pasted or filled
 * in may be written with separators and its own calling code.
 */
export function editPhone(
  current: PhoneParts,
  text: string,
  callingCodes: readonly string[],
  spell: SpellPhone | undefined,
): PhoneParts | undefined {
  const isTyped = text.length <= current.number.length + 1;
  const international = splitInternational(text.replace(SEPARATORS, "").replace(/^00/, "+"), callingCodes);
  const isWhole = text.startsWith("00") && spell?.(`${international.code}${international.number}`);
  const { code, number } = isTyped && !isWhole ? { code: "", number: text } : international;
  if (!/^\d*$/.test(number)) return undefined;

  const isOtherCode = code && code.slice(1) !== current.code.replace(/^\+/, "");
  return withoutRepeatedCode({ code: isOtherCode ? code.slice(1) : current.code, number }, spell);
}
