import { general$ } from "#/core/stores";
import { type PatientDependent, patientDependents } from "#/fhir/profileExtensions";
import { useValue } from "./useValue";

/** The records that the signed-in user manages, as their profile lists them. */
export const useDependents = (): PatientDependent[] =>
  patientDependents(useValue(general$.userProfile)?.extension);
