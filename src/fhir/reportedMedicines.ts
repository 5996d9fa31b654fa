/*
 * Recasts medication statements as medication requests, so that code which reads prescriptions can
 * read them too. The list is mapped statement by statement; a table translates the status, and the
 * effective period is folded into the dosages. The statements themselves stay unchanged.
 */
import type { MedicationRequest, MedicationStatement, Period } from "fhir/r4";
import type { PatientRecordData } from "./patientRecord";

/**
 * A request knows neither "intended" nor "not-taken". The first becomes active, told apart by the
 * intent "plan"; the second becomes stopped, told apart by its statusReason.
 */
const STATUSES: Record<MedicationStatement["status"], MedicationRequest["status"]> = {
  active: "active",
  completed: "completed",
  "entered-in-error": "entered-in-error",
  intended: "active",
  stopped: "stopped",
  "on-hold": "on-hold",
  unknown: "unknown",
  "not-taken": "stopped",
};

const NOT_TAKEN = {
  coding: [{ system: "http://hl7.org/fhir/CodeSystem/medication-statement-status", code: "not-taken" }],
};

/** From when until when the medicine is taken, where no dosage says it. */
function withPeriod(dosage: MedicationStatement["dosage"] = [], period?: Period) {
  // One dosage with a period of its own is enough to leave the whole list as it is.
  const isBounded = dosage.some(({ timing }) => timing?.repeat?.boundsPeriod);
  // The period goes into an extra dosage that holds nothing else, so one dosage becomes two.
  // Without an end nothing is added.
  return period?.end && !isBounded ? [...dosage, { timing: { repeat: { boundsPeriod: period } } }] : dosage;
}

/** A medicine that somebody is known to take, in the form in which lists and cards read prescriptions. */
export function asPrescription(statement: MedicationStatement): MedicationRequest {
  const { id, contained, subject, status, effectivePeriod, informationSource } = statement;
  const { statusReason = [], reasonCode = [], reasonReference, note } = statement;
  return {
    resourceType: "MedicationRequest",
    id,
    contained,
    ...(informationSource ? { reportedReference: informationSource } : { reportedBoolean: true }),
    intent: status === "intended" ? "plan" : "order",
    status: STATUSES[status],
    ...(status === "not-taken" && { statusReason: NOT_TAKEN }),
    medicationCodeableConcept: statement.medicationCodeableConcept,
    medicationReference: statement.medicationReference,
    subject,
    authoredOn: statement.effectiveDateTime ?? effectivePeriod?.start ?? statement.dateAsserted,
    reasonCode: [...statusReason, ...reasonCode],
    reasonReference,
    dosageInstruction: withPeriod(statement.dosage, effectivePeriod),
    note,
  };
}

export const reportedMedicines = ({ medicationStatements = [] }: Partial<PatientRecordData>) =>
  medicationStatements.map(asPrescription);
