import type { CodeableConcept } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
import { codeableConceptDisplay, codeableConceptFormat, formatAddress } from "./display";

afterEach(() => {
  fhirContext.language = undefined;
});

const GENDER = "http://hl7.org/fhir/administrative-gender";
const INTERPRETATION = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";
const coded = (code: string, display?: string, system?: string, text?: string): CodeableConcept => ({
  coding: [{ system, code, display }],
  text,
});

test.each<[CodeableConcept | undefined, { en: string; "fr-CM": string; es: string }]>([
  [coded("female", "Female", GENDER, "F"), { en: "F", "fr-CM": "Femme", es: "F" }],
  [coded("female", "Female"), { en: "Female", "fr-CM": "Femme", es: "Female" }],
  [coded("24484000", "Severe", "https://snomed.info/sct"), { en: "Severe", "fr-CM": "Sévère", es: "Severe" }],
  [coded("ewo", undefined, "urn:ietf:bcp:47"), { en: "ewo", "fr-CM": "Ewondo", es: "ewo" }],
  [
    coded("M", "Married", "http://terminology.hl7.org/CodeSystem/v3-MaritalStatus"),
    { en: "Married", "fr-CM": "Marié(e)", es: "Married" },
  ],
  [{ text: "Fièvre" }, { en: "Fièvre", "fr-CM": "Fièvre", es: "Fièvre" }],
  [undefined, { en: "", "fr-CM": "", es: "" }],
])("labels %j in the interface language", (concept, labels) => {
  for (const [language, label] of Object.entries(labels)) {
    fhirContext.language = language;
    expect([language, codeableConceptDisplay(concept)]).toEqual([language, label]);
  }
});

test("never reads a result's interpretation as a marital status", () => {
  fhirContext.language = "fr";
  expect(codeableConceptDisplay(coded("L", "Low", INTERPRETATION))).toBe("Low");
  expect(codeableConceptDisplay(coded("A", "Abnormal"))).toBe("Abnormal");
});

test.each([
  [coded("386661006", undefined, FHIR_SYSTEM.SNOMED_CT), "SCT#386661006"],
  [coded("Plaie", undefined, FHIR_SYSTEM.TALVO_LOCAL), "LOCAL#Plaie"],
  [coded("8310-5", undefined, FHIR_SYSTEM.LOINC), "LOINC.ORG#8310-5"],
  [coded("8310-5"), "8310-5"],
  [undefined, ""],
])("writes the code of %j", (concept, expected) => {
  expect(codeableConceptFormat(concept)).toBe(expected);
});

test.each([
  [
    formatAddress({ line: ["Rue 1.234", "BP 12"], city: "Douala", country: "CM" }),
    "Rue 1.234, BP 12, Douala, CM",
  ],
  [formatAddress(undefined), ""],
])("writes %j", (shown, expected) => {
  expect(shown).toBe(expected);
});
