import type { Patient } from "fhir/r4";

export type PatientOptions = Readonly<Record<string, Patient>>;

/** A picker's choices with this patient among them. Without an id a patient can't be chosen. */
export const withPatientOption = (options: PatientOptions = {}, patient: Patient): PatientOptions =>
  patient.id ? { ...options, [patient.id]: patient } : options;
