/*
 * Checks the coded catalogues and the lookups over them. The tables are loaded once; some tests
 * then hold every entry against rules for ids, codes and remarks, while others search the pickers
 * and compare the ids found. The language is state shared with the code under test: it is set back
 * to French before each test, and the tests for English switch it themselves. Many expected lists
 * are exact, so a new entry or synonym can need a change here too.
 */
import {
  catalogueEntryFor,
  catalogueEntryLabel,
  pickerCatalogueEntries,
  pickerSearchMatches,
  pickerSearchRank,
} from "#/fhir/catalogueLookup";
import { fhirContext } from "#/fhir/context";
import { observationValue } from "#/fhir/observationValues";
import { unitOptions } from "#/fhir/units";
import { ATC, ICD_10, LOINC, RXNORM, SNOMED_CT } from "./codeSystems";
import { FR_CM_CATALOGUES, loadCatalogues } from "./registry";
import type { CatalogueEntry } from "./types";

type Table = keyof typeof FR_CM_CATALOGUES;

/**
 * The Record type makes the compiler ask for a prefix as soon as a table is added.
 */
const PREFIXES: Record<Table, string> = {
  conditions: "dx-",
  surgeries: "hx-",
  procedures: "proc-",
  labs: "lab-",
  vitals: "vs-",
  medicines: "med-",
  allergies: "al-",
  bodySites: "site-",
};

/**
 * NFD splits "è" into a letter and a mark, and the mark is dropped. "œ" does not split, so it is
 * replaced by hand, after lowercasing so that "Œ" is caught too. "Œdème (aigu)" becomes
 * "oedeme-aigu-" and then "oedeme-aigu"; one hyphen at each end is all there can be, since runs
 * are already joined.
 */
const slug = (label: string) =>
  label
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase()
    .replaceAll("œ", "oe")
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");

/** Check digit of a SNOMED CT identifier: the dihedral group's product over all digits is its unit. */
function passesVerhoeff(code: string) {
  // Below 5 stand the rotations of a pentagon, from 5 up its reflections. Two of a kind give a
  // rotation, a mixed pair a reflection: 2 and 6 give 8, 5 and 6 give 4. The order of the factors
  // matters, so the product has to run through the digits in sequence.
  const times = (a: number, b: number) =>
    a < 5 ? (b < 5 ? (a + b) % 5 : 5 + ((a + b) % 5)) : b < 5 ? 5 + ((a - b + 5) % 5) : (a - b + 5) % 5;
  const permutation = [1, 5, 7, 6, 2, 8, 3, 0, 9, 4];
  const digits = [...code].reverse().map(Number);
  // The further a digit stands from the right, the more often it is permuted; after eight turns
  // the permutation is back at its start, hence the remainder. The check digit at position 0 stays
  // as it is, while a 0 at position 3 goes through 1 and 5 to 8.
  const permuted = (digit: number, position: number) => {
    let result = digit;
    for (let turn = 0; turn < position % 8; turn++) result = permutation[result] ?? Number.NaN;
    return result;
  };
  // For 90580008 the permuted digits, from the right, are 8, 1, 5, 8, 7, 7, 2, 8, and the product
  // runs through 8, 7, 2, 5, 3, 5, 8 to 0, so the code passes.
  return digits.reduce((product, digit, position) => times(product, permuted(digit, position)), 0) === 0;
}

/**
 * From the right, every second digit is doubled, starting with the last before the hyphen, and 9
 * is taken off what exceeds 9. For "718-7" that is 7 + 1 + 5 = 13, and 7 are lacking to the next
 * ten. The outer remainder turns a 10 into 0 when the sum is itself a multiple of ten.
 */
function passesMod10(code: string) {
  const [number = "", check] = code.split("-");
  const sum = [...number].reverse().reduce((total, digit, position) => {
    const value = Number(digit) * (position % 2 === 0 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return (10 - (sum % 10)) % 10 === Number(check);
}

/**
 * The shape is tested before the check digit, so the arithmetic only meets digits. ICD-10, ATC and
 * RxNorm codes are tested for shape alone: a mistyped digit in one of them can go unnoticed. ATC
 * codes may stop at the five-character group or name the substance with two more digits.
 */
const IS_WELL_FORMED: Record<string, (code: string) => boolean> = {
  [SNOMED_CT]: (code) => /^[1-9]\d{6,9}$/.test(code) && passesVerhoeff(code),
  [LOINC]: (code) => /^\d{1,5}-\d$/.test(code) && passesMod10(code),
  [ICD_10]: (code) => /^[A-Z]\d\d(\.\d)?$/.test(code),
  [ATC]: (code) => /^[A-Z]\d\d[A-Z]{2}(\d\d)?$/.test(code),
  [RXNORM]: (code) => /^\d{3,7}$/.test(code),
};

/**
 * Compared as a list, so the order counts too: the ids stand as the tables and their entries do.
 * An entry that gets a code has to leave this list, and its remark has to go as well unless the
 * code is from ICD-10.
 */
const UNCODED = [
  "proc-echographie-abdomino-pelvienne",
  "proc-echographie-de-l-appareil-urinaire",
  "proc-echographie-prostatique",
  "proc-echographie-des-parties-molles",
  "proc-echographie-transfontanellaire",
  "proc-echo-doppler-veineux-des-membres-inferieurs",
  "proc-radiographie-dentaire-panoramique",
  "proc-hysterosalpingographie",
  "proc-urographie-intraveineuse",
  "proc-irm-du-rachis-lombaire",
  "proc-incision-et-drainage-d-abces",
  "proc-pose-de-voie-veineuse-peripherique",
  "proc-pose-de-sonde-nasogastrique",
  "proc-rehydratation-orale",
  "proc-lavage-d-oreille",
  "proc-immobilisation-platree",
  "proc-reduction-de-fracture",
  "proc-hospitalisation-type-non-classe-preciser-dans-le-rapport",
  "proc-hospitalisation-par-transfert-d-un-autre-etablissement",
  "proc-delivrance-artificielle",
  "proc-revision-uterine",
  "proc-aspiration-manuelle-intra-uterine",
  "proc-pose-d-implant-contraceptif",
  "proc-retrait-d-implant-contraceptif",
  "proc-inspection-visuelle-du-col-a-l-acide-acetique",
  "lab-densite-parasitaire-du-paludisme",
  "lab-serodiagnostic-de-widal-et-felix",
  "lab-genexpert-mtb-rif",
  "lab-prelevement-vaginal-examen-bacteriologique",
  "lab-prelevement-uretral",
  "lab-test-d-emmel-falciformation",
  "lab-chlamydia-trachomatis-igg-serologie",
  "lab-spermogramme",
  "vs-perimetre-brachial-pb",
  "med-ether-ethylique",
  "med-neomycine-bacitracine-pommade",
  "med-calamine-lotion",
  "med-chlorure-de-benzalkonium-chlorhexidine",
  "med-flavonoides-veinotoniques",
  "med-norgestrel",
  "med-vaccin-contre-le-papillomavirus",
  "med-vaccin-contre-la-covid-19",
  "med-hyaluronate-de-sodium-sulfadiazine-argentique-creme",
  "med-xylene-gouttes-auriculaires",
  "med-ringer-lactate",
];

/**
 * These have ICD-10 as their main system, and must carry a remark just like the uncoded ones.
 * Order counts here too.
 */
const CODED_IN_ICD_10_ONLY = [
  "dx-paludisme-grave",
  "dx-paludisme-au-cours-de-la-grossesse",
  "dx-tuberculose-extrapulmonaire",
  "dx-amibiase-intestinale",
  "dx-dysenterie",
  "dx-loase",
  "dx-filariose",
  "dx-ulcere-de-buruli",
  "dx-morsure-de-serpent",
  "dx-ankylostomiase",
  "dx-taeniasis",
  "dx-pneumonie-grave-de-l-enfant",
  "dx-malnutrition-aigue-severe",
  "dx-malnutrition-aigue-moderee",
  "dx-anemie-severe",
  "dx-crise-vaso-occlusive-drepanocytaire",
  "dx-diarrhee-aigue-avec-deshydratation",
  "dx-menace-d-accouchement-premature",
  "dx-endometrite-du-post-partum",
];

/**
 * A function, so that the tables are read while a test runs, after `beforeAll` has loaded them.
 */
const allEntries = (): CatalogueEntry[] => Object.values(FR_CM_CATALOGUES).flat();
/**
 * Gives each value that occurs again once, however often it does: a, b, a, a gives just a.
 */
const repeated = (values: string[]) => [
  ...new Set(values.filter((value, index) => values.indexOf(value) !== index)),
];
/**
 * Ids come in the order of the picker's list, not by rank. An entry without a code is matched by
 * its id instead. A value set that has no list gives an empty result, just like a search without
 * finds.
 */
const found = (valueSetId: string, query: string, kind?: string) =>
  (pickerCatalogueEntries(valueSetId, kind) ?? [])
    .filter((entry) => pickerSearchMatches(query, entry.code ?? entry.id, catalogueEntryLabel(entry)))
    .map(({ id }) => id);

beforeAll(loadCatalogues);
beforeEach(() => {
  fhirContext.language = "fr";
});

test("every id is its table's prefix and the slug of the label, and none repeats", () => {
  for (const [table, entries] of Object.entries(FR_CM_CATALOGUES))
    for (const { id, fr } of entries) expect(id).toBe(PREFIXES[table as Table] + slug(fr));
  expect(repeated(allEntries().map(({ id }) => id))).toEqual([]);
});

test("every code has its system's form and check digit", () => {
  // An entry's further codings are held to the same rules as its main one.
  const codings = allEntries().flatMap(({ system, code, codings = [] }) => [
    ...(system ? [{ system, code }] : []),
    ...codings,
  ]);
  // A system without a rule gives undefined and so counts as malformed; a new code system needs
  // its rule above first.
  expect(codings.filter(({ system, code }) => !IS_WELL_FORMED[system]?.(code))).toEqual([]);
});

test("a code stands for one entry, but for two operations that are both history and procedure", () => {
  // Entries without a code drop out through the empty array, or they would all count as repeats of
  // undefined.
  expect(repeated(allEntries().flatMap(({ code }) => code ?? [])).sort()).toEqual(["11466000", "72310004"]);
  for (const code of ["11466000", "72310004"])
    expect(catalogueEntryFor(SNOMED_CT, code)?.id).toMatch(/^proc-/);
});

test("the tables have their sizes", () => {
  // The two tables taken out have only a lower bound and may grow; the others must match to the
  // entry.
  const { conditions, medicines, ...fixed } = FR_CM_CATALOGUES;
  expect(
    Object.fromEntries(Object.entries(fixed).map(([table, entries]) => [table, entries.length])),
  ).toEqual({ surgeries: 31, procedures: 87, labs: 130, vitals: 18, allergies: 37, bodySites: 87 });
  expect(conditions.length).toBeGreaterThanOrEqual(189);
  expect(medicines.length).toBeGreaterThanOrEqual(240);
});

// Nobody has confirmed a code for these. Give one a code only after comparing it with the standard.
test("entries without a confirmed code are known by name and say so", () => {
  const uncoded = allEntries().filter(({ code }) => !code);
  expect(uncoded.map(({ id }) => id)).toEqual(UNCODED);
  const codedInIcd10Only = allEntries().filter(({ system }) => system === ICD_10);
  expect(codedInIcd10Only.map(({ id }) => id)).toEqual(CODED_IN_ICD_10_ONLY);
  const withRemark = allEntries().filter(({ verify }) => verify);
  // Equal sets work both ways: no uncoded or ICD-10 entry may lack its remark, and no other entry
  // may carry one.
  expect(new Set(withRemark)).toEqual(new Set([...uncoded, ...codedInIcd10Only]));
});

test.each([
  [
    "condition-code",
    "palu",
    undefined,
    [
      "dx-paludisme-simple",
      "dx-paludisme-a-plasmodium-falciparum",
      "dx-paludisme-grave",
      "dx-neuropaludisme",
      "dx-paludisme-au-cours-de-la-grossesse",
    ],
  ],
  [
    "condition-code",
    "fievre",
    undefined,
    ["dx-fievre-typhoide", "dx-fievre-paratyphoide", "dx-fievre", "dx-dengue", "dx-fievre-jaune"],
  ],
  [
    "condition-code",
    "rhume",
    undefined,
    ["dx-infection-des-voies-respiratoires-superieures", "dx-rhinopharyngite"],
  ],
  ["condition-code", "mal de gorge", undefined, ["dx-angine", "dx-pharyngite-aigue"]],
  ["condition-code", "kwashiorkor", undefined, ["dx-malnutrition-aigue-severe", "dx-kwashiorkor"]],
  ["condition-code", "J18", undefined, ["dx-pneumonie-grave-de-l-enfant"]],
  ["condition-code", "B54", undefined, []],
  [
    "procedure-code",
    "hemoglobine",
    "lab",
    [
      "lab-hemoglobine",
      "lab-teneur-corpusculaire-moyenne-en-hemoglobine-tcmh",
      "lab-concentration-corpusculaire-moyenne-en-hemoglobine-ccmh",
      "lab-hemoglobine-glyquee-hba1c",
      "lab-electrophorese-de-l-hemoglobine",
    ],
  ],
  [
    "procedure-code",
    "palu",
    "lab",
    [
      "lab-goutte-epaisse-recherche-de-plasmodium",
      "lab-test-de-diagnostic-rapide-du-paludisme-tdr",
      "lab-densite-parasitaire-du-paludisme",
    ],
  ],
  [
    "procedure-code",
    "transaminases",
    "lab",
    [
      "lab-alanine-aminotransferase-alat-sgpt",
      "lab-aspartate-aminotransferase-asat-sgot",
      "lab-bilan-hepatique",
    ],
  ],
  ["procedure-code", "accouchement par cesarienne", "procedure", []],
  ["procedure-code", "vesicule", "procedure", ["hx-cholecystectomie"]],
  ["medication-codes", "gaz hilarant", undefined, ["med-protoxyde-d-azote"]],
  ["medication-codes", "coartem", undefined, ["med-artemether-lumefantrine"]],
  ["allergyintolerance-code", "cacahuete", undefined, ["al-arachide"]],
  ["body-site", "ponction", undefined, ["site-pli-du-coude"]],
])("%s offers for %j what a clinician expects", (valueSetId, query, kind, ids) => {
  // The whole list is compared, so one find too many fails as much as one missing. The empty lists
  // state that a search must find nothing.
  expect(found(valueSetId, query, kind)).toEqual(ids);
});

test("in English French synonyms still find malaria, but not where the label alone named it", () => {
  fhirContext.language = "en";
  // Unlike the French search for "palu" above, this one leaves out
  // "dx-paludisme-a-plasmodium-falciparum".
  expect(found("condition-code", "paludisme")).toEqual([
    "dx-paludisme-simple",
    "dx-paludisme-grave",
    "dx-neuropaludisme",
    "dx-paludisme-au-cours-de-la-grossesse",
  ]);
});

test.each([
  ["condition-code", "severe malaria", "dx-paludisme-grave"],
  ["condition-code", "malaria in pregnancy", "dx-paludisme-au-cours-de-la-grossesse"],
  ["condition-code", "buruli", "dx-ulcere-de-buruli"],
  ["condition-code", "snake bite", "dx-morsure-de-serpent"],
  ["condition-code", "sickle cell crisis", "dx-crise-vaso-occlusive-drepanocytaire"],
  ["condition-code", "endometritis", "dx-endometrite-du-post-partum"],
  ["condition-code", "tapeworm", "dx-taeniasis"],
  ["condition-code", "stroke", "dx-accident-vasculaire-cerebral"],
  ["condition-code", "heart attack", "dx-infarctus-du-myocarde"],
  ["condition-code", "high blood pressure", "dx-hypertension-arterielle"],
  ["condition-code", "kidney stone", "dx-lithiase-urinaire"],
  ["condition-code", "anaemia", "dx-anemie"],
  ["condition-code", "anemia", "dx-anemie-severe"],
  ["condition-code", "diarrhoea", "dx-diarrhee-aigue"],
  ["observation-code", "full blood count", "lab-numeration-formule-sanguine-nfs"],
  ["observation-code", "blood group", "lab-groupage-sanguin-abo-et-rhesus"],
  ["observation-code", "HIV test", "lab-serologie-vih-test-rapide"],
  ["observation-code", "liver", "lab-bilan-hepatique"],
  ["allergyintolerance-code", "paracetamol", "al-paracetamol"],
  ["allergyintolerance-code", "shrimp", "al-crustaces"],
  ["medication-codes", "adrenaline", "med-adrenaline-epinephrine"],
  ["medication-codes", "normal saline", "med-chlorure-de-sodium-0-9-serum-physiologique"],
  ["medication-codes", "vitamin K", "med-phytomenadione-vitamine-k1"],
  ["medication-codes", "paracetamol", "med-ibuprofene-paracetamol"],
])("in English a search of %s for %j finds what it names", (valueSetId, query, id) => {
  fhirContext.language = "en";
  // Only presence is asked for here; other finds may stand beside it.
  expect(found(valueSetId, query)).toContain(id);
});

test.each([
  ["fr", "observation-vitalsignresult", "hauteur", "vs-hauteur-uterine"],
  ["fr", "observation-code", "T4", "lab-t4-libre"],
  ["en", "observation-code", "liver function", "lab-bilan-hepatique"],
])(
  "in %s the best find in %s for %j is what begins so, not what is also called so",
  (language, valueSetId, query, id) => {
    fhirContext.language = language;
    const rankOf = (entry: CatalogueEntry) =>
      pickerSearchRank(query, entry.code ?? entry.id, catalogueEntryLabel(entry));
    // The lowest rank is the best. Sorting works in place, so it is done on a copy, and entries of
    // equal rank keep the order of the list.
    const [best] = [...(pickerCatalogueEntries(valueSetId) ?? [])].sort((a, b) => rankOf(a) - rankOf(b));
    expect(best.id).toBe(id);
  },
);

test("two entries of a list never read the same", () => {
  for (const language of ["en", "fr"]) {
    fhirContext.language = language;
    // Labels are compared within one table at a time; the same label may stand in two tables.
    const labels = Object.values(FR_CM_CATALOGUES).map((entries) => entries.map(catalogueEntryLabel));
    expect(labels.flatMap(repeated)).toEqual([]);
  }
});

test("records keep their names under a code that was made more exact", () => {
  expect(catalogueEntryFor(SNOMED_CT, "90580008")?.id).toBe("al-poisson");
  // This lookup writes the system out with https instead of using the constant, and must find the
  // entry all the same.
  expect(catalogueEntryFor("https://snomed.info/sct", "783631001")?.id).toBe("proc-radiographie-de-la-jambe");
});

test("pickers offer as many entries as their kinds hold", () => {
  const count = (valueSetId: string, kind?: string) => pickerCatalogueEntries(valueSetId, kind)?.length;
  expect(count("procedure-code", "imaging")).toBe(45);
  // The 31 are as many as the surgeries table holds; its entries are offered as procedures too, as
  // the search for "vesicule" shows.
  expect(count("procedure-code", "procedure")).toBe(42 + 31);
  expect(count("procedure-code", "hospitalisation")).toBe(5);
  expect(count("observation-vitalsignresult")).toBe(17);
  // This equals the 130 labs plus the 17 of the vital signs picker, which offers one fewer than
  // its table's 18.
  expect(count("observation-code")).toBe(147);
});

test("a test's own unit can be chosen for its result, and is readable", () => {
  for (const { unit } of FR_CM_CATALOGUES.labs) {
    if (!unit) continue;
    // The typed text has to come back as a number, with the unit as its code; further fields of
    // the quantity are not looked at.
    expect(observationValue({ text: "5", unit, coded: "" }).valueQuantity).toMatchObject({
      value: 5,
      code: unit,
    });
    // The label must exist and be free of the square brackets and braces that UCUM codes use, as
    // in "[IU]/L".
    expect(unitOptions(unit)[unit]).toMatch(/^[^[\]{}]+$/);
  }
});
