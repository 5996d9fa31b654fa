import type { Patient } from "fhir/r4";
import { useDependents } from "#/core/hooks/useDependents";

/** How the signed-in user stands to the patients whose records they manage. */
export function useManagedRecords() {
  const entries = useDependents();
  const entryOf = (patient: Patient) => entries.find(({ patientId }) => patientId === patient.id);
  return {
    isOwn: (patient: Patient) => !!entryOf(patient)?.self,
    accessTo: (patient: Patient) => entryOf(patient)?.accessStatus,
  };
}
