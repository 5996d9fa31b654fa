/*
 * Answers from the first coverage that fits both patient and insurer, and grants eligibility only
 * if that one is active.
 */
import type { Coverage } from "fhir/r4";
import type { EligibilityQuery, EligibilityResult } from "#/components/billing/claims/eligibility";

/** What the clearing house answers for the demo coverages. */
export function checkedEligibility(
  { patient, insurer }: EligibilityQuery,
  coverages: readonly Coverage[],
): EligibilityResult {
  const coverage = coverages.find(
    ({ beneficiary, payor }) => beneficiary.reference === patient && payor[0]?.reference === insurer,
  );
  // A coverage that isn't active gives the reason "coverage-inactive", and none at all gives
  // "no-coverage". Only an eligible patient gets the plan, with its split of 80 and 20 percent.
  const eligible = coverage?.status === "active";
  return {
    verdict: eligible ? "eligible" : "not-eligible",
    eligible,
    reasons: eligible ? [] : [coverage ? "coverage-inactive" : "no-coverage"],
    ...(eligible && { coverage: { plan: "Confort", coveragePercent: 80, patientPercent: 20 } }),
    onNetwork: true,
    agreement: eligible,
    tiersPayant: eligible,
    checkedAt: new Date().toISOString(),
  };
}
