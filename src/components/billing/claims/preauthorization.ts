/*
 * Turns the form for a decision on planned care into a body to send, or into the key of the first
 * rule it breaks. The decision splits the path: a refusal needs a known denial reason, while a
 * grant is checked for percentage, ceiling and period, in that order. The claim serves only to cap
 * the ceiling, and a written comment goes along with either outcome.
 */
import type { Claim } from "fhir/r4";
import { type DenialReason, isDenialReason } from "./adjudication";
import { claimedTotal } from "./claimAmounts";
import { isAboveZero, type RuleResult, written } from "./ruleResult";

export interface PreauthForm {
  decision?: string;
  coveragePercent?: number;
  ceiling?: number;
  validUntil?: string;
  reasonCode?: string;
  disposition?: string;
}

export type PreauthDecisionBody = { disposition?: string } & (
  | { decision: "grant"; coveragePercent: number; ceiling: number; validUntil: string }
  | { decision: "refuse"; reasonCode: DenialReason }
);

/**
 * The UTC day can differ from the user's own day around midnight.
 */
const todayInUtc = () => new Date().toISOString().slice(0, 10);

export function buildPreauth(
  form: PreauthForm,
  claim?: Claim,
  today = todayInUtc(),
): RuleResult<PreauthDecisionBody> {
  const { decision, coveragePercent, ceiling, reasonCode } = form;
  const comment = written("disposition", form.disposition);
  if (decision === "refuse") {
    return isDenialReason(reasonCode)
      ? { body: { decision, reasonCode, ...comment } }
      : { error: "feature_claim.clearing.errors.reason_required" };
  }
  if (decision !== "grant") return { error: "feature_claim.review.errors.decision_required" };
  // The range is negated as a whole so that NaN fails as well; 1 and 100 pass, 0.5 and 101 don't.
  if (coveragePercent === undefined || !(coveragePercent >= 1 && coveragePercent <= 100)) {
    return { error: "feature_claim.review.errors.invalid_percent" };
  }
  if (!isAboveZero(ceiling)) return { error: "feature_claim.review.errors.invalid_ceiling" };
  // A ceiling equal to the claimed total is allowed.
  if (ceiling > claimedTotal(claim)) return { error: "feature_claim.review.errors.ceiling_exceeds_claimed" };
  const validUntil = form.validUntil?.slice(0, 10);
  // ISO days sort as text in date order, so a plain comparison does; a grant that ends today still
  // passes.
  if (!validUntil || validUntil < today) return { error: "feature_claim.review.errors.invalid_period" };
  return { body: { decision, coveragePercent, ceiling, validUntil, ...comment } };
}

/** The number is optional, so an empty one is valid too. */
export const preauthRefValid = (value?: string): boolean =>
  !value || /^PEC-\d{8}-[A-Z0-9]{6}$/.test(value.trim());
