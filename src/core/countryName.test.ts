/*
 * Checks that two-letter codes become names in the device's language, which each test sets on the
 * shared context, and that other values pass through.
 */
import { fhirContext } from "#/fhir/context";
import { normalizeSearch } from "#/fhir/normalizeSearch";
import { countryName } from "./countryName";

afterEach(() => {
  fhirContext.language = undefined;
});

// "Kamerun" isn't two capitals, so it comes back as it is, even in French.
test.each([
  ["fr", "CM", "Cameroun"],
  ["fr", "DE", "Allemagne"],
  ["en", "DE", "Germany"],
  ["fr", "Kamerun", "Kamerun"],
])("a device names countries in the language %s: %s is %s", (language, country, name) => {
  fhirContext.language = language;
  expect(countryName(country)).toBe(name);
});

test("a name is found with the apostrophe of the keyboard", () => {
  fhirContext.language = "fr";
  expect(normalizeSearch(countryName("CI") ?? "")).toContain(normalizeSearch("Côte d'Ivoire"));
});
