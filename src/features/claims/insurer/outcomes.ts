import type { Outcome } from "#/components/billing/claims/adjudication";
import type { ThemeColorKey } from "#/core/tenant";

/** How each answer of the insurer is offered. */
export const OUTCOMES: Record<Outcome, { color: ThemeColorKey; titleKey: string }> = {
  queued: { color: "secondary", titleKey: "feature_claim.clearing.actions.queued" },
  complete: { color: "success", titleKey: "feature_claim.clearing.actions.complete" },
  partial: { color: "warning", titleKey: "feature_claim.clearing.actions.partial" },
  error: { color: "error", titleKey: "feature_claim.clearing.actions.error" },
};
