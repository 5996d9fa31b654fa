/*
 * Puts one insurance policy in front of the given records and returns copies of the coverages that
 * point to it and to its holder.
 */
import type { Contract, FhirResource } from "fhir/r4";

/**
 * Its id has to match the contract reference written below, or the coverages would name no record.
 */
const FAMILY_POLICY: Contract = {
  resourceType: "Contract",
  id: "policy-001",
  status: "policy",
  identifier: [{ value: "POL-2025-001" }],
  applies: { start: "2025-01-01", end: "2027-12-31" },
  subject: [{ display: "Clarisse Essomba", identifier: { value: "SUB-0001" } }],
};

/** The demo's records with the policy under which its patients are covered. */
export const insured = (records: readonly FhirResource[]): FhirResource[] => [
  FAMILY_POLICY,
  ...records.map((record) =>
    record.resourceType === "Coverage"
      ? {
          ...record,
          contract: [{ reference: "Contract/policy-001" }],
          policyHolder: { reference: "Patient/patient-001" },
        }
      : record,
  ),
];
