import type { Condition } from "fhir/r4";
import { categoriesOf } from "./categories";
import type { PatientRecordData } from "./patientRecord";

const OF_ONE_VISIT = ["symptom", "encounter-diagnosis"];

const isUnfiled = (condition: Condition) =>
  !categoriesOf(condition).some((code) => code === "problem-list-item" || OF_ONE_VISIT.includes(code));

/** Many systems don't file conditions: what isn't known to belong to one visit is taken for an illness. */
export const isIllness = (condition: Condition) =>
  isUnfiled(condition) || categoriesOf(condition).includes("problem-list-item");

/** Also those that the server's list of illnesses leaves out. */
export function illnessesOf({ illnesses = [], conditions = [] }: Partial<PatientRecordData>): Condition[] {
  const listed = new Set(illnesses.map(({ id }) => id));
  return [
    ...illnesses,
    ...conditions.filter((condition) => isUnfiled(condition) && !listed.has(condition.id)),
  ];
}
