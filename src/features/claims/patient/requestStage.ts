import type { Claim } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { type ExchangeStatus, exchangeOf } from "#/components/billing/claims/claimExchange";

/** How a patient sees the progress of a request. */
export type RequestStage = "request" | "pending" | "in_progress" | "need_payment" | "history";

const STAGES: Record<ExchangeStatus, RequestStage> = {
  "off-network": "request",
  submitted: "request",
  "awaiting-medical-review": "pending",
  "in-review": "in_progress",
  "medically-reviewed": "in_progress",
  accepted: "need_payment",
  "partially-accepted": "need_payment",
  "partially-paid": "need_payment",
  "preauth-granted": "need_payment",
  paid: "history",
  rejected: "history",
  "preauth-refused": "history",
};

const CLOSED: readonly Claim["status"][] = ["cancelled", "entered-in-error"];

/** Every claim is in one stage, also one that the insurer has yet to hear of. */
export function requestStage(claim: ListedClaim): RequestStage {
  if (CLOSED.includes(claim.status)) return "history";
  return STAGES[exchangeOf(claim)?.status ?? "submitted"] ?? "request";
}
