import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useRunning } from "#/components/foundation/useRunning";
import { showUnexpectedError } from "#/core/showUnexpectedError";

/** What a search came to. */
type LookupOutcome =
  | { kind: "found"; patient: Patient }
  | { kind: "none" }
  /** The facility has the patient already. */
  | { kind: "known" };

export interface PatientLookup {
  onSearch: (query: string) => Promise<Patient | null | undefined>;
  /** The ids of the facility's patients. */
  existing?: readonly string[];
  /** Opens a patient whose code was scanned, at once. */
  onOpen?: (patient: Patient) => void;
  /** Takes a scanned patient into the facility; `false` tells that it failed. */
  onEnrol: (patient: Patient) => Promise<boolean>;
}

/** Finds a patient by the number of their record, typed or scanned. */
export function usePatientLookup({ onSearch, existing = [], onOpen, onEnrol }: PatientLookup) {
  const [outcome, setOutcome] = useState<LookupOutcome>();
  const { isRunning, run } = useRunning();

  async function find(query: string, isScanned: boolean) {
    // Who was found before would seem to be the one with this number.
    setOutcome(undefined);
    const patient = await onSearch(query);
    const isKnown = !!patient?.id && existing.includes(patient.id);
    if (patient && isScanned && onOpen) {
      if (isKnown || (await onEnrol(patient))) onOpen(patient);
    } else if (isKnown) {
      setOutcome({ kind: "known" });
    } else {
      setOutcome(patient ? { kind: "found", patient } : { kind: "none" });
    }
  }

  return {
    outcome,
    isSearching: isRunning,
    search: (query: string, isScanned = false) =>
      run(() => find(query, isScanned).catch(showUnexpectedError)),
  };
}
