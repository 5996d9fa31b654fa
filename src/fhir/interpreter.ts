/*
 * Both answers rest on the same lookup: the first of the patient's communication entries whose
 * interpreter extension is true.
 */
import type { Patient } from "fhir/r4";
import { getExtension } from "./extensions";

const interpretedCommunication = (patient?: Patient) =>
  patient?.communication?.find((entry) => getExtension(entry, "interpreter-required")?.valueBoolean);

export const needsInterpreter = (patient?: Patient) => !!interpretedCommunication(patient);

export function interpreterLanguage(patient?: Patient): string | undefined {
  const language = interpretedCommunication(patient)?.language;
  const coding = language?.coding?.[0];
  // An empty display or text is passed over like a missing one, so the bare code is the last
  // resort.
  return coding?.display || language?.text || coding?.code;
}
