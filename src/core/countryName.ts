import { fhirContext } from "#/fhir/context";
import { namesByIso2 } from "./countries";

const names = new Map<string, Intl.DisplayNames>();

/** What speakers of the interface language call a country; nothing on devices that can't tell. */
export function localCountryName(iso2: string | undefined): string {
  if (!iso2 || !Intl.DisplayNames) return "";
  const language = fhirContext.language?.slice(0, 2) || "en";
  const known = names.get(language) ?? new Intl.DisplayNames([language], { type: "region" });
  names.set(language, known);
  return known.of(iso2) ?? "";
}

let englishNames: Record<string, string> | undefined;

/** What an address calls its country, in words. Older ones hold a name where others have a code. */
export function countryName(country?: string): string | undefined {
  if (!country || !/^[A-Z]{2}$/.test(country)) return country;
  englishNames ??= namesByIso2();
  return localCountryName(country) || englishNames[country] || country;
}
