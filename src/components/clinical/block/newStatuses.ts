/*
 * Gives a new record its first two statuses: "active" is looked up in the code system that the
 * caller names first, "confirmed" in the one it names second.
 */
import type { CodeableConcept } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { listedFrom } from "./CodedField";

/** What a doctor who adds a record says with it. */
export interface NewStatuses {
  clinicalStatus: CodeableConcept;
  verificationStatus: CodeableConcept;
}

export function useNewStatuses(...names: [clinical: string, verification: string]): NewStatuses {
  const [clinical, verification] = names;
  return {
    clinicalStatus: listedFrom(useCodeSystem(clinical), "active"),
    verificationStatus: listedFrom(useCodeSystem(verification), "confirmed"),
  };
}
