import { useLoaded } from "#/components/foundation/useLoaded";
import type { SpellPhone } from "./phonePlans";

let spell: SpellPhone | undefined;

/** The numbering plans are a download of their own, so that a phone field can be used before they are here. */
async function loadPhonePlans(): Promise<SpellPhone> {
  const { parsePhoneNumberFromString } = await import("libphonenumber-js");
  spell = (international) => {
    const phone = parsePhoneNumberFromString(international);
    return phone?.isValid() ? phone.number : undefined;
  };
  return spell;
}

export function phonePlans(): SpellPhone | undefined {
  if (!spell) loadPhonePlans().catch(() => {});
  return spell;
}

export const usePhonePlans = () => useLoaded(loadPhonePlans);
