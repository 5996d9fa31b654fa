import { useLoaded } from "#/components/foundation/useLoaded";
import type { PhoneCheck } from "./phoneCheck";

let check: PhoneCheck | undefined;

/** The numbering plans are a download of their own, so that a phone field can be used before they are here. */
async function loadPhoneCheck(): Promise<PhoneCheck> {
  const { isValidPhoneNumber } = await import("libphonenumber-js");
  check = (international) => isValidPhoneNumber(international);
  return check;
}

export function phoneCheck(): PhoneCheck | undefined {
  if (!check) loadPhoneCheck().catch(() => {});
  return check;
}

export const usePhoneCheck = () => useLoaded(loadPhoneCheck);
