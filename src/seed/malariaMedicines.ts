/** The pieces that the two order sets are made of. Some of them go beyond what the standard defines. */
export type Json = string | number | boolean | Json[] | { [key: string]: Json };

/**
 * The quinine sentence is used twice below, as the text of QUININE_DOSAGE and as the wording shown
 * in the choice of medicines. A new dose therefore means changing the sentence and the numbers of
 * QUININE_DOSAGE together.
 */
export const DOSING = {
  artemetherAdult: "Adults: take one tablet of adult strength by mouth every 12 hours for three days.",
  quinine: "Take two 300 mg tablets by mouth three times a day for 7 days.",
};

const RXNORM = "http://www.nlm.nih.gov/research/umls/rxnorm";
const SNOMED_CT = "http://snomed.info/sct";

/**
 * The expression is passed on as plain text; nothing here parses it, so a mistake in it does not
 * show at compile time.
 */
export const cql = (expression: string) => ({ language: "text/cql", expression });

export const dynamicValue = (path: string, expression: string): Json => ({
  path,
  expression: cql(expression),
});

/**
 * Serves both as the dose and as the denominator of a strength, so that the two are counted in the
 * same unit.
 */
const tablets = (value: number) => ({ value, unit: "{tbl}" });

const ORAL_ROUTE = {
  coding: [{ code: "26643006", display: "Oral route (qualifier value)" }],
  text: "Oral route (qualifier value)",
};

/**
 * Read as "frequency times per period": [3, 1, "d"] is three times in one day. The first two are
 * both numbers, so the compiler does not notice when they are swapped.
 */
type Repeat = [frequency: number, period: number, periodUnit: string];

/** A dosing instruction with its schedule and the number of tablets ordered. */
function dosage(
  instruction: { text: string } | { child: string },
  [frequency, period, periodUnit]: Repeat,
  dose: number,
  days?: number,
) {
  // The duration and its unit come and go together: with days missing or 0 neither key is written.
  // For quinine, 3 times a day, 2 tablets and 7 days describe a course of 42 tablets.
  return {
    ...instruction,
    timing: { repeat: { frequency, period, periodUnit, ...(days && { duration: days, durationUnit: "d" }) } },
    doseAndRate: [
      {
        type: {
          coding: [
            {
              system: "http://terminology.hl7.org/CodeSystem/dose-rate-type",
              code: "ordered",
              display: "Ordered",
            },
          ],
        },
        doseQuantity: tablets(dose),
      },
    ],
  };
}

/**
 * Borrows its parameter list from dosage, so a change of that signature carries over without an
 * edit here.
 */
export const oralDosage = (...details: Parameters<typeof dosage>) => ({
  ...dosage(...details),
  route: ORAL_ROUTE,
});

/** In numbers what its sentence says. */
export const QUININE_DOSAGE = { dosage: [dosage({ text: DOSING.quinine }, [3, 1, "d"], 2, 7)] };

type OralDosage = ReturnType<typeof oralDosage>;

/**
 * Both arguments have the same type, so the order, child first, is the caller's responsibility.
 */
export const byAge = (child: OralDosage, adult: OralDosage) => ({
  dosageValues: [{ "dosage-child": [child], "dosage-adult": [adult] }],
});

/**
 * Give medicationId without the leading "#", which is added here. Keys in dosing override the
 * fixed fields above the spread, such as status, but not dynamicValue, which comes after it.
 */
export const prescription = (id: string, medicationId: string, dosing: { [key: string]: Json }): Json => ({
  resourceType: "ActivityDefinition",
  id,
  status: "draft",
  kind: "MedicationRequest",
  productReference: { reference: `#${medicationId}` },
  ...dosing,
  dynamicValue: [dynamicValue("medicationRequest.priority", "routine")],
});

/** Where a medicine or substance keeps its code: the second order set uses an element of its own. */
type CodeElement = "code" | "medicationCodeableConcept";

const rxnorm = (code: string, text: string): Json => ({ coding: [{ system: RXNORM, code }], text });

type Ingredient = { substance: string; mg: number; tablets: number };

/**
 * The element argument picks the key that holds the code. The ingredient refers to its substance
 * by id, so ingredient.substance has to equal the id passed to substance(). Its strength reads as
 * mg per number of tablets: mg 300 with tablets 1 is 300 mg in one tablet.
 */
export const medication = (
  id: string,
  [code, text]: [code: string, text: string],
  ingredient: Ingredient,
  element: CodeElement = "code",
): Json => ({
  resourceType: "Medication",
  id,
  [element]: rxnorm(code, text),
  form: {
    coding: [{ system: SNOMED_CT, code: "385055001", display: "Tablet dose form" }],
    text: "Tablet dose form",
  },
  ingredient: [
    {
      itemReference: { reference: `#${ingredient.substance}` },
      strength: { numerator: { value: ingredient.mg, unit: "mg" }, denominator: tablets(ingredient.tablets) },
    },
  ],
});

export const substance = (
  id: string,
  [code, text]: [code: string, text: string],
  element: CodeElement = "code",
): Json => ({ resourceType: "Substance", id, [element]: rxnorm(code, text) });

type Texts = { artemether: string; mefloquine: string; chloroquine: string };

/**
 * The inner single quotes belong to the expression: they make it a CQL string literal instead of
 * the name of a definition.
 */
const STATUS = dynamicValue("status", "'draft'");
const PRESCRIBER = dynamicValue("prescriber", "MedicatonTalvoPainLogic.Practitioner");
const PATIENT = dynamicValue("patient", "MedicatonTalvoPainLogic.Patient");

/**
 * The definition is given without "#" and has to match the id of a prescription exactly, capitals
 * included. The patient can be replaced because medicationsAction lets its caller choose another
 * one for chloroquine; leaving it out falls back to PATIENT.
 */
const drug = (textEquivalent: string, definition: string, patient = PATIENT): Json => ({
  textEquivalent,
  definitionCanonical: `#${definition}`,
  dynamicValue: [STATUS, patient, PRESCRIBER],
});

/** The choice of medicines, the same tree in both order sets. */
export const medicationsAction = (
  texts: Texts,
  firstSelection: string,
  chloroquinePatient = PATIENT,
): Json => ({
  title: "Medications",
  description:
    "For patients in a stable condition, consider these medicines before the general consultation.",
  action: [
    { groupingBehavior: "logical-group", selectionBehavior: firstSelection },
    {
      title: "Artemisinin-based Combination Therapy",
      groupingBehavior: "logical-group",
      selectionBehavior: "at-most-one",
      action: [
        drug(texts.artemether, "artemisineLumefantrine70Prescription"),
        drug(texts.mefloquine, "mefloquinehydrochloride50Prescription"),
        drug(texts.chloroquine, "chloroquininePrescription", chloroquinePatient),
      ],
    },
    {
      title: "Quinine",
      groupingBehavior: "logical-group",
      selectionBehavior: "at-most-one",
      action: [drug(DOSING.quinine, "QuininePrescription")],
    },
  ],
});

/**
 * Has no full stop, since the description uses it as it stands and the usage text appends one.
 */
const PRODUCT =
  "Talvo is a multidisciplinary care management system that links patients, doctors, insurers and other providers";

/** What both order sets say about themselves. */
export const PUBLICATION = {
  title: "Talvo-Analytics Malaria Order Set",
  type: {
    coding: [
      {
        system: "http://terminology.hl7.org/CodeSystem/plan-definition-type",
        code: "order-set",
        display: "Order Set",
      },
    ],
  },
  status: "active",
  publisher: "Talvo-Analytics",
  description: PRODUCT,
  useContext: [
    {
      code: { system: "http://terminology.hl7.org/CodeSystem/usage-context-type", code: "focus" },
      valueCodeableConcept: {
        coding: [{ system: SNOMED_CT, code: "look up value", display: "appropriate snomed condition" }],
      },
    },
  ],
  usage: `${PRODUCT}.`,
};
