import type { Patient } from "fhir/r4";
import type { CanMutate } from "../requestContext";

/** Takes a patient into the facility's register, with a new record or the one they have. */
export const enrollPatient = (context: CanMutate) => (patient: Patient) =>
  context.mutate<Patient>("ehr/patients", patient.id ? "PUT" : "POST", patient);
