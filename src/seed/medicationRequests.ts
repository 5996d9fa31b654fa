/*
 * Builds the demo's FHIR medication requests from short records. Each record mixes ordinary
 * MedicationRequest fields with a few shorthand ones; medicationRequest expands the shorthand and
 * copies the rest over untouched. Small helpers supply the repeated parts, namely timing, dose and
 * references to practitioner roles. The list is evaluated when the module loads, so the constants
 * and arrow helpers it uses have to be defined above it.
 */
import type { CodeableConcept, Dosage, MedicationRequest, Quantity } from "fhir/r4";
import { concept, reference, xaf } from "./elements";
import type { PersonId } from "./names";

/**
 * Wrapped in an array because category takes a list. Requests that use it share this one array, so
 * changing it through one request would change the others.
 */
const LAB_ANALYSIS = [concept("108252007", "Laboratory procedure")];
const IMAGING_STUDY = [concept("363679005", "Imaging")];

/**
 * Expects the bare number, "004", and returns a reference without a display text.
 */
const roleOf = (number: string) => reference(`PractitionerRole/practitionerrole-${number}`);

/**
 * All MedicationRequest fields are optional here, and the ones listed below are added or made
 * mandatory again. The standard subject is removed first: it is a Reference, and combined with the
 * PersonId below it would give a type that no plain id satisfies.
 */
type Details = Omit<Partial<MedicationRequest>, "subject"> & {
  /**
   * Becomes the id, "001" giving medicationrequest-001, so it has to be unique in the list.
   */
  number: string;
  /**
   * Has to be a patient id. The type also admits practitioners, but the builder puts "Patient/" in
   * front of whatever it gets.
   */
  subject: PersonId;
  /**
   * Optional through Partial, so it is repeated here, like intent, to make the compiler insist on
   * it.
   */
  status: MedicationRequest["status"];
  intent: MedicationRequest["intent"];
  medication: CodeableConcept;
  /**
   * Written as an extension next to the medication itself. It may be the very same concept, as in
   * requests 002 and 100, but has to be given even then.
   */
  generic: CodeableConcept;
  /**
   * Stored as valuePositiveInt, so use whole numbers from 1 upwards; the type alone does not
   * enforce that.
   */
  quantity: number;
  requesterRole: string;
  /**
   * A single instruction, which the builder wraps in the list that FHIR expects. Its parts are
   * optional: request 003 has no dose and request 004 has no timing.
   */
  dosage: Dosage;
};

/**
 * Expands one record into a full resource. Because the remaining fields are spread last, they win
 * over what is built here: a record with its own extension would lose the generic and quantity
 * extensions instead of adding to them.
 */
function medicationRequest(details: Details): MedicationRequest {
  // Taking the shorthand fields out by name keeps them from leaking into the resource through
  // rest. A new shorthand field has to be added to this list too, or it would be copied into the
  // output under its own name.
  const { number, subject, medication, generic, quantity, requesterRole, dosage, ...rest } = details;
  return {
    resourceType: "MedicationRequest",
    id: `medicationrequest-${number}`,
    subject: reference(`Patient/${subject}`),
    medicationCodeableConcept: medication,
    extension: [
      { url: "generic", valueCodeableConcept: generic },
      { url: "quantity", valuePositiveInt: quantity },
    ],
    dosageInstruction: [dosage],
    requester: roleOf(requesterRole),
    ...rest,
  };
}

/**
 * Read as "frequency times in period units": every(2, 1, "d") is twice a day, every(1, 8, "h")
 * once in eight hours and every(1, 5, "a") once in five years.
 */
const every = (frequency: number, period: number, periodUnit: "a" | "d" | "h"): Dosage["timing"] => ({
  repeat: { frequency, period, periodUnit },
});

/**
 * The unit is the text for people, the code its form for machines. They can differ, as in dose(90,
 * "mcg", "ug"), and a unit such as "capsule" goes without a code. The result is a list with one
 * entry, ready to be used as doseAndRate.
 */
const dose = (value: number, unit: string, code?: string): Dosage["doseAndRate"] => {
  // Builds the quantity without a code key when none is given, rather than with a key set to
  // undefined, which would still show up when keys are listed or objects compared.
  const doseQuantity: Quantity = code === undefined ? { value, unit } : { value, unit, code };
  return [{ doseQuantity }];
};

/**
 * For the dispense nested in request 001, where it stands both as the medication and in an
 * extension. The request itself spells out its own concept with a different text.
 */
const URETHAN = concept("873008", "Urethan");
/**
 * Stands for both the medication and the generic of request 002, so the two fields point to one
 * object.
 */
const COAGULATION_FACTOR_INHIBITOR = concept(
  "1091008",
  "Coagulation factor inhibitor",
  "Coagulation factor inhibitor",
);
/**
 * The strength in the name ties in with request 100: its text says one tablet, and its dose is
 * given as the matching 30 mg.
 */
const PIOGLITAZONE = concept("197361", "Pioglitazone 30 MG Oral Tablet", "Pioglitazone 30 MG Oral Tablet");
/**
 * Has text and no coding, so a lookup by route code misses the requests that use it; others give
 * the oral route as a concept.
 */
const ORAL = { text: "oral" };

/**
 * The numbers do not follow the position: 100 stands between 002 and 003. The dispense inside
 * request 001 repeats that request's id, quantity and dosage by hand, so edits to the request have
 * to be made there as well.
 */
export const MEDICATION_REQUESTS: MedicationRequest[] = [
  medicationRequest({
    number: "001",
    subject: "patient-001",
    status: "active",
    intent: "order",
    priority: "urgent",
    category: IMAGING_STUDY,
    authoredOn: "2025-04-20",
    requesterRole: "004",
    performer: roleOf("004"),
    medication: concept("873008", "Urethan", "Urethan Medication"),
    generic: concept("873108", "cyclophosphamide"),
    quantity: 2,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 10 mg by mouth twice a day, with a glass of water.",
      timing: every(2, 1, "d"),
      route: concept("26643006", "Oral route", "Oral"),
      doseAndRate: dose(10, "mg", "mg"),
    },
    contained: [
      {
        resourceType: "MedicationDispense",
        id: "medicationdispense-001",
        status: "completed",
        medicationCodeableConcept: URETHAN,
        subject: reference("Patient/patient-001"),
        quantity: { value: 2, unit: "tablet" },
        whenHandedOver: "2025-04-20T15:00:00Z",
        performer: [{ actor: roleOf("004") }],
        authorizingPrescription: [reference("MedicationRequest/medicationrequest-001")],
        dosageInstruction: [
          {
            text: "Take 10 mg by mouth twice a day.",
            timing: every(2, 1, "d"),
            route: { text: "Oral route" },
            doseAndRate: dose(10, "mg", "mg"),
          },
        ],
        extension: [
          { url: "medication", valueCodeableConcept: URETHAN },
          { url: "quantity", valuePositiveInt: 2 },
          { url: "unit-price", valueMoney: xaf(25350) },
        ],
        note: [{ text: "The patient was told how to take the medicine and which effects to report." }],
      },
    ],
  }),
  medicationRequest({
    number: "002",
    subject: "patient-001",
    status: "active",
    intent: "plan",
    priority: "urgent",
    category: LAB_ANALYSIS,
    authoredOn: "2025-04-15",
    requesterRole: "009",
    performer: reference("Organization/organization-800", "Medical imaging center"),
    medication: COAGULATION_FACTOR_INHIBITOR,
    generic: COAGULATION_FACTOR_INHIBITOR,
    quantity: 1,
    dosage: {
      text: "Take 90 mcg orally twice a day.",
      timing: every(2, 1, "d"),
      route: { coding: [{ display: "oral route" }] },
      doseAndRate: dose(90, "mcg", "ug"),
    },
  }),
  medicationRequest({
    number: "100",
    subject: "patient-001",
    status: "completed",
    intent: "plan",
    priority: "urgent",
    category: LAB_ANALYSIS,
    authoredOn: "2025-04-10",
    requesterRole: "008",
    performer: reference("Organization/organization-700", "Medical Analysis Laboratory"),
    medication: PIOGLITAZONE,
    generic: PIOGLITAZONE,
    quantity: 1,
    dosage: {
      text: "Take 1 tablet orally once daily.",
      timing: every(1, 1, "d"),
      route: { coding: [{ display: "oral route" }] },
      doseAndRate: dose(30, "mg", "mg"),
    },
  }),
  medicationRequest({
    number: "003",
    subject: "patient-001",
    status: "active",
    intent: "order",
    priority: "asap",
    category: IMAGING_STUDY,
    authoredOn: "2025-04-03",
    requesterRole: "006",
    performer: roleOf("006"),
    medication: concept(
      "428341000124100",
      "Levonorgestrel Intrauterine System (IUD)",
      "Levonorgestrel Intrauterine System (IUD)",
    ),
    generic: concept("428341000124100", "Levonorgestrel-releasing intrauterine contraceptive device"),
    quantity: 1,
    dosage: {
      text: "The doctor inserts the device once; it is changed after 5 years.",
      timing: every(1, 5, "a"),
      route: concept("418045001", "Intrauterine route", "Intrauterine"),
    },
    dispenseRequest: { expectedSupplyDuration: { value: 5, unit: "years", code: "a" } },
    reasonCode: [concept("17590008", "Contraception", "Contraception")],
  }),
  medicationRequest({
    number: "004",
    subject: "patient-003",
    status: "active",
    intent: "proposal",
    priority: "routine",
    authoredOn: "2025-03-31",
    requesterRole: "004",
    medication: concept("925002", "Sodium iodipamide"),
    generic: concept("1668008", "Ceforanide"),
    quantity: 5,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 1 capsule with a meal.",
      route: ORAL,
      doseAndRate: dose(1, "capsule"),
    },
  }),
  medicationRequest({
    number: "005",
    subject: "patient-003",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: IMAGING_STUDY,
    authoredOn: "2025-03-15",
    requesterRole: "004",
    performer: reference("Organization/organization-003", "General Medicine"),
    medication: concept("1025008", "^93^Molybdenum", "^93^Molybdenum"),
    generic: concept("1025008", "^93^Molybdenum", "Molybdenum-93m"),
    quantity: 1,
    dosage: {
      sequence: 1,
      patientInstruction: "Given into a vein at the hospital before the examination.",
      timing: every(1, 1, "d"),
      route: concept("47625008", "Intravenous route", "Intravenous"),
      doseAndRate: dose(10, "MBq", "MBq"),
    },
  }),
  medicationRequest({
    number: "006",
    subject: "patient-002",
    status: "completed",
    intent: "order",
    priority: "routine",
    category: LAB_ANALYSIS,
    authoredOn: "2025-03-12",
    requesterRole: "004",
    medication: concept("2215009", "Azuresin", "Azuresin"),
    generic: concept("2215009", "Azuresin", "Azuresin"),
    quantity: 2,
    dosage: {
      sequence: 1,
      patientInstruction: "Give the child 10 mg for each kilogram of body weight every 8 hours.",
      timing: every(1, 8, "h"),
      route: ORAL,
      doseAndRate: dose(10, "mg/kg", "mg/kg"),
      maxDosePerLifetime: { value: 40, unit: "mg/kg" },
    },
  }),
  medicationRequest({
    number: "007",
    subject: "patient-001",
    status: "active",
    intent: "order",
    priority: "routine",
    category: LAB_ANALYSIS,
    authoredOn: "2025-03-10",
    requesterRole: "004",
    medication: concept("519005", "Free protein S"),
    generic: concept("519005", "Free protein S", "Free protein S"),
    quantity: 1,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 2 doses once a day, in the morning.",
      timing: every(1, 1, "d"),
      route: ORAL,
      doseAndRate: dose(2, "dose", "{Dose}"),
    },
  }),
  medicationRequest({
    number: "008",
    subject: "patient-001",
    status: "completed",
    intent: "order",
    priority: "routine",
    category: LAB_ANALYSIS,
    authoredOn: "2025-03-06",
    requesterRole: "006",
    medication: concept("1450002", "Methylpentynol"),
    generic: concept("1450002", "Methylpentynol", "Methylpentynol"),
    quantity: 2,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 200 mg every 8 hours.",
      timing: every(1, 8, "h"),
      route: ORAL,
      doseAndRate: dose(200, "mg", "mg"),
    },
  }),
  medicationRequest({
    number: "009",
    subject: "patient-002",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: LAB_ANALYSIS,
    authoredOn: "2025-03-08",
    requesterRole: "018",
    medication: concept("1018001", "Nornicotine"),
    generic: concept("1018001", "Nornicotine", "Nornicotine"),
    quantity: 2,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 1 tablet once a day.",
      timing: every(1, 1, "d"),
      route: concept("26643006", "Oral route", "oral"),
      doseAndRate: dose(1, "tablet", "{tbl}"),
    },
  }),
  medicationRequest({
    number: "010",
    subject: "patient-003",
    status: "completed",
    intent: "order",
    priority: "routine",
    category: LAB_ANALYSIS,
    authoredOn: "2025-03-02",
    requesterRole: "005",
    medication: concept("1336006", "Deoxycortone"),
    generic: concept("1336006", "Deoxycortone", "Deoxycortone"),
    quantity: 2,
    dosage: {
      sequence: 1,
      patientInstruction: "Take 5 mg once a day, at the same hour.",
      timing: every(1, 1, "d"),
      route: concept("26643006", "oral route", "oral"),
      doseAndRate: dose(5, "mg", "mg"),
    },
  }),
];
