/*
 * Checks catalogue lookups, picker lists, labels, searches and stored picks against a few French
 * and English entries. These go into the shared registry once, before the first test; lookups read
 * them through an index that is built on first use and then kept. Labels also follow the language
 * in the shared context, so tests set it before asking for one.
 */
import { FR_CM_CATALOGUES } from "#/catalogues/registry";
import type { CatalogueTable } from "#/catalogues/types";
import {
  catalogueEntryFor,
  catalogueEntryLabel,
  catalogueGroupLabel,
  isHospitalAdmissionCode,
  pickerCatalogueEntries,
  pickerSearchMatches,
} from "./catalogueLookup";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
import { localizedCodeDisplay } from "./localizedCodes";
import { pickedCodeableConcept, withStoredOption } from "./pickedCodings";

const { SNOMED_CT, LOINC } = FHIR_SYSTEM;
const ICD_10 = "http://hl7.org/fhir/sid/icd-10";

/**
 * The same SNOMED CT code stands under surgeries and procedures, so a lookup without a system has
 * two candidates. Entries without system and code, such as proc-radio, go by their id in the local
 * system.
 */
const tables: Partial<typeof FR_CM_CATALOGUES> = {
  conditions: [
    {
      id: "dx-paludisme",
      fr: "Paludisme",
      system: SNOMED_CT,
      code: "61462000",
      display: "Malaria",
      synonyms: ["accès palustre"],
      codings: [{ system: ICD_10, code: "B54", display: "Unspecified malaria" }],
      group: "parasitaire",
    },
  ],
  surgeries: [
    {
      id: "hx-cesarienne",
      fr: "Césarienne",
      system: SNOMED_CT,
      code: "11466000",
      display: "Cesarean section",
    },
  ],
  procedures: [
    { id: "proc-radio", fr: "Radiographie", display: "X-ray", kind: "imagerie" },
    {
      id: "proc-cesarienne",
      fr: "Césarienne",
      system: SNOMED_CT,
      code: "11466000",
      display: "Cesarean section",
      kind: "obstetrique",
    },
    { id: "proc-ecg", fr: "Électrocardiogramme", display: "ECG", kind: "exploration" },
    {
      id: "proc-hospitalisation",
      fr: "Hospitalisation",
      display: "Hospital admission",
      kind: "hospitalisation",
    },
  ],
  vitals: [
    {
      id: "vs-pression",
      fr: "Pression artérielle",
      system: LOINC,
      code: "85354-9",
      display: "Blood pressure panel",
      panel: ["8480-6", "8462-4"],
    },
    { id: "vs-taille", fr: "Taille", system: LOINC, code: "8302-2", display: "Body height" },
  ],
};

/**
 * Keeps undefined (no catalogue serves the value set) apart from an empty list (its catalogue has
 * no entries).
 */
const idsOf = (entries?: CatalogueTable) => entries?.map((entry) => entry.id);

beforeAll(() => {
  // Only these four tables are replaced; the cases below count on medicines and labs being empty
  // in the registry.
  Object.assign(FR_CM_CATALOGUES, tables);
});

afterEach(() => {
  // Without a language labels are French, so no test inherits English from the one before.
  fhirContext.language = undefined;
});

// The extra ICD-10 coding B54 isn't indexed, so it finds nothing. For 11466000 without a system
// the entry indexed last wins, here the procedure.
test.each([
  [SNOMED_CT, "61462000", "dx-paludisme"],
  ["https://snomed.info/sct", "61462000", "dx-paludisme"],
  [undefined, "61462000", "dx-paludisme"],
  [ICD_10, "B54", undefined],
  [ICD_10, "61462000", undefined],
  [FHIR_SYSTEM.TALVO_LOCAL, "proc-radio", "proc-radio"],
  [undefined, "11466000", "proc-cesarienne"],
  [SNOMED_CT, "", undefined],
])("finds the entry of %s|%s", (system, code, id) => {
  expect(catalogueEntryFor(system, code)?.id).toBe(id);
});

// An ECG is of kind exploration, which both imaging and procedure take in, so it is expected
// twice. Surgeries follow the procedures, and the entry with a panel is left out of
// observation-code.
test.each([
  ["procedure-code", "imaging", ["proc-radio", "proc-ecg"]],
  ["procedure-code", "procedure", ["proc-cesarienne", "proc-ecg", "hx-cesarienne"]],
  ["procedure-code", "hospitalisation", ["proc-hospitalisation"]],
  ["observation-code", undefined, ["vs-taille"]],
  ["medication-codes", undefined, []],
  ["vaccine-code", undefined, undefined],
])("offers for %s of kind %s", (valueSetId, kind, ids) => {
  expect(idsOf(pickerCatalogueEntries(valueSetId, kind))).toEqual(ids);
});

// Only the part before the hyphen counts, so en-GB is English; any language but English gets
// French.
test.each([
  ["en-GB", "Malaria", "Added by the facility"],
  ["fr", "Paludisme", "Ajouts de l'établissement"],
  ["pt", "Paludisme", "Ajouts de l'établissement"],
])("labels entries and groups in %s", (language, label, group) => {
  fhirContext.language = language;
  const [malaria] = pickerCatalogueEntries("condition-code") ?? [];
  expect(malaria && catalogueEntryLabel(malaria)).toBe(label);
  expect(catalogueGroupLabel("local")).toBe(group);
  // A group without a label gives undefined, not its raw key.
  expect(catalogueGroupLabel("parasitaire")).toBeUndefined();
});

test.each([
  ["fr-CM", "Paludisme"],
  ["en-GB", "Malaria"],
])("names a stored code in %s by its catalogue entry", (language, label) => {
  fhirContext.language = language;
  expect(localizedCodeDisplay(SNOMED_CT, "61462000")).toBe(label);
});

test("tells hospital admissions from other procedures", () => {
  expect([isHospitalAdmissionCode("proc-hospitalisation"), isHospitalAdmissionCode("proc-ecg")]).toEqual([
    true,
    false,
  ]);
});

// Code 1 is in no catalogue, so those rows depend on the label, with case, accents, ligatures and
// a trailing space evened out. Palustre matches only through a synonym, and three spaces normalise
// to nothing, which keeps the option.
test.each([
  ["oeil", "1", "Œil droit", true],
  ["ŒIL", "1", "Oeil droit", true],
  ["hematologie ", "1", "Hématologie", true],
  ["Palustre", "61462000", "Malaria", true],
  ["6146", "61462000", "Malaria", true],
  ["   ", "1", "Œil droit", true],
  [undefined, "1", "Œil droit", true],
  ["rein", "1", "Œil droit", false],
])("a search for %j among %s %s", (query, code, label, matches) => {
  expect(pickerSearchMatches(query, code, label)).toBe(matches);
});

/**
 * Code x stands in two systems, so a pick of it can't be tied to one coding; bare has no display
 * to serve as text.
 */
const expansion = [
  { system: SNOMED_CT, code: "61462000", display: "Malaria" },
  { system: "urn:a", code: "x", display: "X" },
  { system: "urn:b", code: "x", display: "X" },
  { system: "urn:a", code: "bare" },
];
const freeText = { text: "fever" };
const storedX = { coding: [{ system: "urn:b", code: "x" }] };

test.each([
  [
    "with its codes in other systems",
    ["61462000", "Paludisme"],
    {
      coding: [
        { system: SNOMED_CT, code: "61462000", display: "Paludisme" },
        { system: ICD_10, code: "B54", display: "Unspecified malaria" },
      ],
      text: "Paludisme",
    },
  ],
  ["as text when two systems have the code", ["x", "Ex"], { text: "Ex" }],
  ["as it was when the code is the stored one", ["x", "Ex", storedX], storedX],
  ["without a text when nothing names it", ["bare"], { coding: [{ system: "urn:a", code: "bare" }] }],
  ["as the free text when nothing is picked", [undefined, undefined, freeText], freeText],
  ["as nothing when a coded value is taken away", ["", undefined, storedX], {}],
] as const)("stores a pick %s", (_, [code, display, current], concept) => {
  expect(pickedCodeableConcept(expansion, code, display, current as typeof freeText)).toEqual(concept);
});

test("a stored code that is no longer offered keeps its label, and unlisted labels survive", () => {
  // defineProperty leaves the entry non-enumerable: Object.entries skips it, yet it can be read by
  // key. Extending the options with a plain spread would lose it.
  const options = Object.defineProperty({ a: "A" }, "hidden", { value: "Hidden" }) as Record<string, string>;
  const extended = withStoredOption(options, "old", "Old");
  expect(Object.entries(extended)).toEqual([
    ["a", "A"],
    ["old", "Old"],
  ]);
  expect(extended.hidden).toBe("Hidden");
  // toBe asks for the same object: no copy is made where nothing has to be added.
  expect(withStoredOption(options, "hidden", "Hidden")).toBe(options);
  expect(withStoredOption(options, "a", "A, but mild")).toEqual({ a: "A, but mild" });
  expect(withStoredOption(options, "")).toBe(options);
});
