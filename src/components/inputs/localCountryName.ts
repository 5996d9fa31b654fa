import { fhirContext } from "#/fhir/context";

const names = new Map<string, Intl.DisplayNames>();

/** What speakers of the interface language call a country; nothing on devices that can't tell. */
export function localCountryName(iso2: string | undefined): string {
  if (!iso2 || !Intl.DisplayNames) return "";
  const language = fhirContext.language?.slice(0, 2) || "en";
  const known = names.get(language) ?? new Intl.DisplayNames([language], { type: "region" });
  names.set(language, known);
  return known.of(iso2) ?? "";
}
