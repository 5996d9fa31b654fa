import type { Patient } from "fhir/r4";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { closedDependentStatus, patientDependents } from "#/fhir/profileExtensions";

/** How the signed-in user stands to the patients whose records they manage. */
export function useManagedRecords() {
  const extensions = useValue(general$.userProfile)?.extension;
  const own = patientDependents(extensions).filter(({ self }) => self);
  return {
    isOwn: (patient: Patient) => own.some(({ patientId }) => patientId === patient.id),
    /** Why the user may not open the record; nothing when it is open. */
    closedBy: ({ id = "" }: Patient) => closedDependentStatus(extensions, id),
  };
}
