/*
 * Holds the rules for an insurer's answer to a claim. availableActions tells from the state of the
 * exchange which outcomes may be given and whether payment is possible; buildAdjudication then
 * turns the filled form into a request body or a translation key for the error. It checks the form
 * against the claim's items but not against the available actions, so callers have to combine the
 * two.
 */
import type { Claim, ClaimItem } from "fhir/r4";
import { codedKey } from "#/i18n/keys";
import { claimedItems } from "./claimAmounts";
import type { ClaimExchange } from "./claimExchange";
import { type RuleResult, written } from "./ruleResult";

/** Why an insurer rejects a claim or refuses cover. */
export const DENIAL_REASONS = [
  "not-covered",
  "coverage-inactive",
  "missing-documents",
  "duplicate",
  "tariff-exceeded",
  "other",
] as const;

/**
 * Derived from the list, so a new reason added there extends this type and the check in
 * isDenialReason.
 */
export type DenialReason = (typeof DENIAL_REASONS)[number];
/** The insurer's answer: under review, accepted, accepted in part, rejected. */
export type Outcome = "queued" | "complete" | "partial" | "error";

export const denialReasonKey = (code: string) => codedKey("feature_claim.clearing.reasons", code);

export const isDenialReason = (code?: string): code is DenialReason =>
  DENIAL_REASONS.some((reason) => reason === code);

const DECISIONS: readonly Outcome[] = ["complete", "partial", "error"];

interface InsurerActions {
  respond: readonly Outcome[];
  pay: boolean;
}

/** What the insurer may do with the claim now. */
export function availableActions(exchange?: ClaimExchange): InsurerActions {
  // An exchange that isn't routed, or is a preauthorization, allows nothing whatever its status.
  if (!exchange?.routed || exchange.kind === "preauthorization") return { respond: [], pay: false };
  // Offers "queued" only while the last response isn't already that.
  const queue: readonly Outcome[] = exchange.response?.outcome === "queued" ? [] : ["queued"];
  switch (exchange.status) {
    case "submitted":
      return { respond: ["queued", ...DECISIONS], pay: false };
    case "in-review":
      return { respond: DECISIONS, pay: false };
    // Decisions about money wait for the medical opinion.
    case "awaiting-medical-review":
      return { respond: queue, pay: false };
    case "medically-reviewed":
      return { respond: [...queue, ...DECISIONS], pay: false };
    case "accepted":
    case "partially-accepted":
    case "partially-paid":
      return { respond: [], pay: true };
    default:
      return { respond: [], pay: false };
  }
}

export interface AdjudicationForm {
  outcome: Outcome;
  reasonCode?: string;
  disposition?: string;
  /** Approved amounts by the sequence of their item. */
  approved?: Readonly<Record<number, number | undefined>>;
}

export type AdjudicationBody = {
  disposition?: string;
  /** The claim's items as the insurer corrected them, where it did. */
  correctedItems?: ClaimItem[];
} & (
  | { outcome: "queued" | "complete" }
  | { outcome: "error"; reasonCode: DenialReason }
  | { outcome: "partial"; items: { sequence: number; approvedAmount: number }[] }
);

/**
 * Only a rejection needs a reason and only a partial acceptance needs amounts; the comment goes
 * along with any outcome.
 */
export function buildAdjudication(form: AdjudicationForm, claim?: Claim): RuleResult<AdjudicationBody> {
  const { outcome, reasonCode, approved = {} } = form;
  const comment = written("disposition", form.disposition);
  if (outcome === "error") {
    return isDenialReason(reasonCode)
      ? { body: { outcome, reasonCode, ...comment } }
      : { error: "feature_claim.clearing.errors.reason_required" };
  }
  if (outcome !== "partial") return { body: { outcome, ...comment } };

  const itemsRequired = { error: "feature_claim.clearing.errors.items_required" };
  const items = [];
  for (const { sequence, claimed } of claimedItems(claim)) {
    const approvedAmount = approved[sequence];
    // The negated comparison also catches NaN, which `approvedAmount < 0` would let through. Zero
    // is allowed, so a single item can be refused.
    if (approvedAmount === undefined || !(approvedAmount >= 0)) return itemsRequired;
    // With 100 claimed, 100 passes and 101 ends the loop with an error.
    if (approvedAmount > claimed) return { error: "feature_claim.clearing.errors.approved_exceeds_claimed" };
    items.push({ sequence, approvedAmount });
  }
  // A claim without items can't be accepted in part.
  return items.length > 0 ? { body: { outcome, ...comment, items } } : itemsRequired;
}
