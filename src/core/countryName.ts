import { fhirContext } from "#/fhir/context";
import { nameOfCountry } from "#/platform/countryNames";
import { namesByIso2 } from "./countries";

let englishNames: Record<string, string> | undefined;

/** What an address calls its country, in words. Older ones hold a name where others have a code. */
export function countryName(country?: string): string | undefined {
  if (!country || !/^[A-Z]{2}$/.test(country)) return country;
  englishNames ??= namesByIso2();
  const language = fhirContext.language?.slice(0, 2) || "en";
  return nameOfCountry(country, language) || englishNames[country] || country;
}
