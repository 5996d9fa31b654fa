import { parsePhoneNumberFromString } from "libphonenumber-js";

/** Gives a whole phone number its one spelling, "+33612345678", and answers nothing for any other text. */
export type SpellPhone = (international: string) => string | undefined;

const spell: SpellPhone = (international) => {
  const phone = parsePhoneNumberFromString(international);
  return phone?.isValid() ? phone.number : undefined;
};

/** Absent until the numbering plans of all countries are here. */
export const phonePlans = (): SpellPhone | undefined => spell;

export const usePhonePlans = phonePlans;
