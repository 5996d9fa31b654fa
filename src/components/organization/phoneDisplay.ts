import { formatPhoneNumber } from "#/fhir/phone";

/** A stored phone number as people write it; `diallingCode` completes a national one. */
export function phoneDisplay(stored: string, diallingCode?: string): string {
  const number = stored.trim();
  const written = candidates(number, diallingCode?.replace(/^\+/, ""))
    .map((candidate) => ({ candidate, formatted: formatPhoneNumber(candidate) }))
    .find(({ candidate, formatted }) => formatted !== candidate);
  return written?.formatted ?? number;
}

/** How the number may read in full, the likeliest way first. */
function candidates(number: string, code?: string): string[] {
  const digits = number.replace(/\s+/g, "");
  if (number.startsWith("+")) return [digits];
  if (digits !== number || !code) return [`+${digits}`];
  const [asInternational, asNational] = [`+${number}`, `+${code}${number}`];
  return number.startsWith(code) ? [asInternational, asNational] : [asNational, asInternational];
}
