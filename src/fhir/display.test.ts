import type { CodeableConcept, PractitionerRole } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
import {
  calculateAge,
  codeableConceptDisplay,
  codeableConceptFormat,
  formatAddress,
  formatDate,
  formatMoney,
  formatQuantity,
  formatRange,
  formatVisionPrescription,
  isDoctorRole,
} from "./display";

afterEach(() => {
  fhirContext.language = undefined;
  jest.useRealTimers();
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
  [formatMoney({ value: 15000 }), "15,000 XAF"],
  [formatMoney({ value: 0, currency: "EUR" }), "0 EUR"],
  [formatMoney({ value: 12.34567, currency: "EUR" }), "12.346 EUR"],
  [formatMoney({ currency: "EUR" }), "EUR"],
  [formatMoney(undefined), ""],
  [formatQuantity({ comparator: "<", value: 0, unit: "g/L" }), "< 0 g/L"],
  [formatQuantity({ value: 37.5, unit: "°C" }), "37.5 °C"],
  [formatQuantity(undefined), ""],
  [formatRange({ low: { value: 0, unit: "mmol/L" } }), ">= 0 mmol/L"],
  [formatRange({ low: { value: 3.5 }, high: { value: 5, unit: "mmol/L" } }), "3.5 - 5 mmol/L"],
  [formatRange({ high: { value: 5 } }), "<= 5"],
  [formatRange({}), ""],
  [
    formatAddress({ line: ["Rue 1.234", "BP 12"], city: "Douala", country: "CM" }),
    "Rue 1.234, BP 12, Douala, CM",
  ],
  [formatAddress(undefined), ""],
])("writes %j", (shown, expected) => {
  expect(shown).toBe(expected);
});

test("writes measured values with the reader's decimal sign", () => {
  fhirContext.language = "fr";
  expect(formatQuantity({ value: 4.2, unit: "mmol/L" })).toBe("4,2 mmol/L");
  expect(formatRange({ low: { value: 3.5 }, high: { value: 5, unit: "mmol/L" } })).toBe("3,5 - 5 mmol/L");
});

test.each([
  ["2024-03-05", "05/03/2024"],
  ["2024-02-31", "2024-02-31"],
  ["Chambre 12", "Chambre 12"],
  [undefined, ""],
])("shows the date %j as %j", (date, expected) => {
  expect(formatDate(date)).toBe(expected);
});

test.each([
  ["1994-06-16", 29],
  ["1994-06-15", 30],
  ["not known", 0],
  [undefined, 0],
])("counts completed years since %j", (birthDate, age) => {
  jest.useFakeTimers({ now: new Date(2024, 5, 15, 12) });
  expect(calculateAge(birthDate)).toBe(age);
});

test("writes one line for each eye that has a lens, the right one first", () => {
  const text = formatVisionPrescription({
    resourceType: "VisionPrescription",
    lensSpecification: [
      { eye: "left", product: {}, sphere: 0.75, prism: [{ amount: 1, base: "in" }] },
      { eye: "right", product: {}, sphere: -1.25, cylinder: -0.5, axis: 90 },
    ],
  } as unknown as Parameters<typeof formatVisionPrescription>[0]);
  expect(text).toBe("OD -1.25 SPH -0.50 x 90\nOS 0.75 SPH 1.0 p.d. IN");
});

const titled = (prefix: string) =>
  ({
    resourceType: "PractitionerRole",
    practitioner: { resource: { resourceType: "Practitioner", name: [{ prefix: [prefix] }] } },
  }) as PractitionerRole;

test.each([
  [{ resourceType: "PractitionerRole", code: [coded("doctor")] } as PractitionerRole, true],
  [titled(" DR. "), true],
  [titled("Doctor"), false],
  [undefined, false],
])("tells whether %j is a doctor", (role, expected) => {
  expect(isDoctorRole(role)).toBe(expected);
});
