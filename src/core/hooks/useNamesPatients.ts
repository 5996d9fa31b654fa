import { useDependents } from "./useDependents";

/** Whether cards of these patients say whose they are, as they do unless all are the user's own. */
export function useNamesPatients(patientIds: readonly (string | undefined)[]): boolean {
  const own = useDependents().flatMap(({ self, patientId }) => (self ? [patientId] : []));
  return patientIds.some((id) => id !== undefined && !own.includes(id));
}
