import type { Patient } from "fhir/r4";
import { useState } from "react";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { type PatientOptions, withPatientOption } from "#/components/patients/patientOptions";
import { makeOptionsById } from "#/core/hooks/useOptionsById";

export type BookablePatients = ReturnType<typeof usePatientOptions>;

/** The patients on offer, and those who are taken into the facility on the way. */
export function usePatientOptions(
  patients: readonly Patient[] = [],
  enrol?: (patient: Patient) => HostAnswer<Patient>,
) {
  const [added, setAdded] = useState<PatientOptions>({});

  /** Gives the patient as they can be chosen now; nothing where there is no stored record. */
  async function add(patient: Patient) {
    const stored = (await enrol?.(patient)) ?? patient;
    if (!stored) return undefined;
    if (!stored.id) return undefined;
    setAdded((earlier) => withPatientOption(earlier, stored));
    return stored;
  }

  return { options: { ...added, ...makeOptionsById(patients) }, add };
}
