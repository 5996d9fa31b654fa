import { availableActions } from "./claims/adjudication";
import type { ClaimExchange } from "./claims/claimExchange";
import { reviewActions } from "./claims/medicalReview";

/**
 * The translation key of why the steps that aren't offered can't be taken now; nothing where the claim waits for
 * a medical opinion or never reached the insurer, which the screens say anyway.
 */
export function closedStepsKey(exchange?: ClaimExchange): string | undefined {
  if (!exchange?.routed || exchange.status === "awaiting-medical-review") return undefined;
  if (exchange.kind === "preauthorization") {
    return reviewActions(exchange).preauth
      ? "feature_claim.clearing.closed.cover_first"
      : "feature_claim.clearing.closed.cover_decided";
  }
  const { respond, pay } = availableActions(exchange);
  if (respond.length > 0) return "feature_claim.clearing.closed.decision_first";
  if (pay) return "feature_claim.clearing.closed.decided";
  if (exchange.status === "rejected") return "feature_claim.clearing.closed.rejected";
  return exchange.status === "paid" ? "feature_claim.clearing.closed.paid" : undefined;
}
