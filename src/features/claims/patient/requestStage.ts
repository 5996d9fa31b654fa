import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { type ExchangeStatus, exchangeOf } from "#/components/billing/claims/claimExchange";
import { isClosedClaim } from "#/components/billing/claims/isClosedClaim";

/** How a patient sees the progress of a request. */
export type RequestStage = "request" | "pending" | "in_progress" | "need_payment" | "history";

const STAGES: Partial<Record<ExchangeStatus, RequestStage>> = {
  "awaiting-medical-review": "pending",
  "in-review": "in_progress",
  "medically-reviewed": "in_progress",
  accepted: "need_payment",
  "partially-accepted": "need_payment",
  "partially-paid": "need_payment",
  "preauth-granted": "need_payment",
};

/** Every claim is in one stage, also one that the insurer has yet to hear of. */
export function requestStage(claim: ListedClaim): RequestStage {
  if (isClosedClaim(claim)) return "history";
  return STAGES[exchangeOf(claim)?.status ?? "submitted"] ?? "request";
}
