import { type PatientDependent, patientDependents } from "#/fhir/profileExtensions";
import { general$ } from "../stores";
import { useValue } from "./useValue";

/** The records that the signed-in user manages, as their profile lists them. */
export const useDependents = (): PatientDependent[] =>
  patientDependents(useValue(general$.userProfile)?.extension);
