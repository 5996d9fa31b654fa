import type { ThemeColorKey } from "#/core/tenant";
import { codedKey } from "#/i18n/keys";

export interface EligibilityQuery {
  /** "Patient/123". */
  patient: string;
  insurer?: string;
  serviceCategory?: string;
}

export interface EligibilityResult {
  /** "unknown" while the insurer hasn't confirmed the coverage that the facility declared. */
  verdict: string;
  eligible: boolean;
  reasons: string[];
  coverage?: { plan?: string; coveragePercent?: number; patientPercent?: number };
  onNetwork: boolean;
  /** The insurer has an agreement with the facility. */
  agreement: boolean;
  /** The insurer can pay the facility directly. */
  tiersPayant: boolean;
  checkedAt: string;
}

export const eligibilityReasonKey = (reason: string) => codedKey("feature_claim.eligibility.reasons", reason);

export function eligibilityStatusKey(result: Pick<EligibilityResult, "verdict" | "eligible">): {
  key: string;
  color: ThemeColorKey;
} {
  if (result.verdict === "unknown") return { key: "feature_claim.eligibility.unknown", color: "warning" };
  return result.eligible
    ? { key: "feature_claim.eligibility.eligible", color: "success" }
    : { key: "feature_claim.eligibility.not_eligible", color: "error" };
}
