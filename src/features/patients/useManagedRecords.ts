import type { Patient } from "fhir/r4";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { patientDependents } from "#/fhir/profileExtensions";

/** How the signed-in user stands to the patients whose records they manage. */
export function useManagedRecords() {
  const profile = useValue(general$.userProfile);
  const entries = patientDependents(profile?.extension);
  const entryOf = (patient: Patient) => entries.find(({ patientId }) => patientId === patient.id);
  return {
    isOwn: (patient: Patient) => !!entryOf(patient)?.self,
    accessTo: (patient: Patient) => entryOf(patient)?.accessStatus,
  };
}
