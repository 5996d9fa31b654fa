import type { Patient } from "fhir/r4";
import { useState } from "react";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { useClient } from "#/core/ClientProvider";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { onAddPatient } from "#/core/localRecords";
import { onSearchPatient } from "#/services/facility/facilityData";

export interface PatientChoice {
  /** Whom the consultation is for; without it the user chooses among `patientList`. */
  patient?: Patient;
  patientList?: Patient[];
  /** Stores a patient who is new to the facility; false when that failed. */
  onCreatePatient?: (patient: Patient) => HostAnswer<Patient>;
}

/** Whom a consultation can be for, with those who came to the facility just now. */
export function usePatientChoice({ patient, patientList = [], onCreatePatient }: PatientChoice) {
  const { fhirSync } = useClient();
  const [added, setAdded] = useState<Patient[]>([]);
  const listed = patient ? [patient] : [...patientList, ...added];

  async function create(entered: Patient): Promise<Patient | false> {
    if (onCreatePatient) return (await onCreatePatient(entered)) ?? entered;
    const kept = { ...entered };
    onAddPatient(kept);
    return kept;
  }

  /** Answers false when the patient couldn't be stored. */
  async function add(entered: Patient) {
    const created = await create(entered);
    if (created) setAdded((earlier) => [...earlier, created]);
    return created;
  }

  return {
    options: makeOptionsById(listed),
    existing: listed.flatMap(({ id }) => id ?? []),
    search: onSearchPatient(fhirSync),
    add,
  };
}
