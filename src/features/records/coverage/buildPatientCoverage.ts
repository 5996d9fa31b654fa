/*
 * Turns the entries of the coverage form into an active FHIR Coverage, with the patient as both
 * beneficiary and subscriber.
 */
import type { Coverage } from "fhir/r4";

interface CoverageEntries {
  patientId: string;
  insurerId: string;
  /** As it stands on the insurer's card. */
  insuranceNumber: string;
}

export function buildPatientCoverage({ patientId, insurerId, insuranceNumber }: CoverageEntries): Coverage {
  // Trimmed once for both places that hold it: " 123 " becomes "123" as subscriberId and as
  // identifier.
  const number = insuranceNumber.trim();
  const patient = { reference: `Patient/${patientId}` };
  return {
    resourceType: "Coverage",
    status: "active",
    beneficiary: patient,
    subscriber: patient,
    subscriberId: number,
    identifier: [{ value: number }],
    payor: [{ reference: `Organization/${insurerId}` }],
  };
}
