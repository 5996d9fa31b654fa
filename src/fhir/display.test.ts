/*
 * Checks that a coded concept is shown in the interface language without losing what the record
 * itself says. A row of the label tables gives a concept and its expected labels; the test sets
 * `fhirContext.language` and compares once per language. That setting is shared by the whole
 * module, so it is cleared after each test. The written form of codes and addresses is covered at
 * the end.
 */
import type { CodeableConcept } from "fhir/r4";
import { loadCatalogues } from "#/catalogues/registry";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
import { codeableConceptDisplay, codeableConceptFormat, formatAddress } from "./display";

afterEach(() => {
  fhirContext.language = undefined;
});

const GENDER = "http://hl7.org/fhir/administrative-gender";
const INTERPRETATION = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";
/**
 * With `display` before `system`, a row can leave the system out, as in `coded("A", "Abnormal")`;
 * `text` comes last and wins over `display` when both have words.
 */
const coded = (code: string, display?: string, system?: string, text?: string): CodeableConcept => ({
  coding: [{ system, code, display }],
  text,
});

const twice = (text: string): [string, string] => [text, text];

// Spanish shows what is left when no translation is found: the record's "Female", or the bare code
// "ewo" where there is no display. In the first row "F" differs from the code "female", so it
// counts as the record's own word and stays.
test.each<[CodeableConcept | undefined, { en: string; "fr-CM": string; es: string }]>([
  [coded("female", "Female", GENDER, "F"), { en: "F", "fr-CM": "F", es: "F" }],
  [coded("female", "Female"), { en: "Female", "fr-CM": "Femme", es: "Female" }],
  [coded("24484000", "Severe", "https://snomed.info/sct"), { en: "Severe", "fr-CM": "Sévère", es: "Severe" }],
  [coded("ewo", undefined, "urn:ietf:bcp:47"), { en: "Ewondo", "fr-CM": "Ewondo", es: "ewo" }],
  [
    coded("M", "Married", "http://terminology.hl7.org/CodeSystem/v3-MaritalStatus"),
    { en: "Married", "fr-CM": "Marié(e)", es: "Married" },
  ],
  [{ text: "Fièvre" }, { en: "Fièvre", "fr-CM": "Fièvre", es: "Fièvre" }],
  [undefined, { en: "", "fr-CM": "", es: "" }],
])("labels %j in the interface language", (concept, labels) => {
  for (const [language, label] of Object.entries(labels)) {
    fhirContext.language = language;
    // The language is compared along with the label, so that a failure tells which one it was.
    expect([language, codeableConceptDisplay(concept)]).toEqual([language, label]);
  }
});

const ICD_10 = "http://hl7.org/fhir/sid/icd-10";
const ATC = "http://www.whocc.no/atc";
const MARITAL_STATUS = "http://terminology.hl7.org/CodeSystem/v3-MaritalStatus";

// Where "S" is code, display and text, the record has no words of its own and the code's name is
// shown: "Never Married". "Single" is such a word and stays in English. With two codings, 4711
// yields no name and the search goes on to 38341003; "1200" finds none and is shown itself.
test.each<[CodeableConcept, en: string, fr: string]>([
  [coded("D64.9", "Anaemia, unspecified", ICD_10, "Mild anaemia"), "Mild anaemia", "Mild anaemia"],
  [coded("D64.9", undefined, ICD_10), "Anaemia", "Anémie"],
  [coded("D64.9", "Anémie sévère", ICD_10, "Anémie sévère"), "Severe anaemia", "Anémie sévère"],
  [coded("D64.9", "Anaemia, unspecified", ICD_10), "Anaemia", "Anémie"],
  [coded("718-7", "Hemoglobin [Mass/volume] in Blood", FHIR_SYSTEM.LOINC), "Haemoglobin", "Hémoglobine"],
  [coded("J18.9", "Pneumonia", ICD_10), "Pneumonia", "Pneumonie"],
  [coded("O98.6", undefined, ICD_10, "Toxoplasmosis in pregnancy"), ...twice("Toxoplasmosis in pregnancy")],
  [coded("B05BB01", undefined, ATC, "Ringer's lactate"), ...twice("Ringer's lactate")],
  [coded("C08CA01", "Amlodipine 5 mg", ATC), ...twice("Amlodipine 5 mg")],
  [coded("N02BE01", "Paracétamol 500 mg", ATC), "Paracetamol 500 mg", "Paracétamol 500 mg"],
  [
    coded("B03AD", undefined, ATC, "Iron and folic acid 200 mg/0.4 mg"),
    "Iron and folic acid 200 mg/0.4 mg",
    "Fer + acide folique 200 mg/0.4 mg",
  ],
  [
    coded("B03AD", undefined, ATC, "Fer + acide folique 200 mg/0,4 mg"),
    "Iron and folic acid 200 mg/0.4 mg",
    "Fer + acide folique 200 mg/0,4 mg",
  ],
  [coded("C01AA05", "Digoxine 0,125 mg", ATC), "Digoxin 0.125 mg", "Digoxine 0,125 mg"],
  [coded("C08CA01", "AMLODIPINE", ATC), "Amlodipine", "Amlodipine"],
  [coded("271737000", "Normal", FHIR_SYSTEM.SNOMED_CT), "Normal", "Normal"],
  [coded("refuted", "Refuted", undefined, "ruled out by X-ray"), ...twice("ruled out by X-ray")],
  [coded("S", "S", MARITAL_STATUS, "S"), "Never Married", "Célibataire"],
  [coded("S", "Single", MARITAL_STATUS), "Single", "Célibataire"],
  [
    {
      coding: [
        { system: "urn:local", code: "4711" },
        { system: FHIR_SYSTEM.SNOMED_CT, code: "38341003" },
      ],
    },
    "High blood pressure (hypertension)",
    "Hypertension artérielle",
  ],
  [coded("1200", undefined, "urn:claims"), ...twice("1200")],
])("a record's own words win over the code's name: %j", async (concept, en, fr) => {
  // The catalogues are awaited first, since `codeableConceptDisplay` is synchronous and can't wait
  // for them itself.
  await loadCatalogues();
  for (const [language, label] of Object.entries({ en, fr })) {
    fhirContext.language = language;
    expect([language, codeableConceptDisplay(concept)]).toEqual([language, label]);
  }
});

// L and A are also marital status codes in HL7, and the lookup by words gets the code without its
// system, so "Low" and "Abnormal" have to decide.
test("never reads a result's interpretation as a marital status", () => {
  fhirContext.language = "fr";
  expect(codeableConceptDisplay(coded("L", "Low", INTERPRETATION))).toBe("Low");
  expect(codeableConceptDisplay(coded("A", "Abnormal"))).toBe("Abnormal");
});

// Without a system the code stands alone, with no "#" before it.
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
