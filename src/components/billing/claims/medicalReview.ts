/*
 * Rules for the medical review of a claim: when an opinion or a cover decision can be given, and
 * how the opinion and policy forms become bodies to send. Each builder answers with a body or with
 * the translation key of what is wrong, and never throws for bad input. Choices arrive as loose
 * strings and are looked up in the constant lists, from which the types are derived too, so a new
 * choice starts in its list.
 */
import { codedKey } from "#/i18n/keys";
import type { ClaimExchange, ExchangeStatus } from "./claimExchange";
import { isAboveZero, type RuleResult, written } from "./ruleResult";

export const OPINIONS = ["favorable", "unfavorable", "info-required"] as const;
export type Opinion = (typeof OPINIONS)[number];
export type ReviewState = "not-required" | "pending" | "info-required" | "reviewed";

export const opinionKey = (opinion: string) => codedKey("feature_claim.review.opinion", opinion);
export const reviewStateKey = (state: string) => codedKey("feature_claim.review.state", state);

/** No medical opinion is taken any more. */
export const REVIEW_CLOSED_STATUSES: readonly ExchangeStatus[] = [
  "accepted",
  "partially-accepted",
  "rejected",
  "paid",
  "partially-paid",
  "preauth-granted",
  "preauth-refused",
];

/** Whether a medical opinion, and a decision about cover of planned care, may be given now. */
export function reviewActions(exchange?: ClaimExchange): { opinion: boolean; preauth: boolean } {
  // Without an exchange all three are undefined, which makes both answers false.
  const { routed, kind, status } = exchange ?? {};
  // A routed exchange that has no status yet still takes an opinion.
  const opinion = !!routed && !(status && REVIEW_CLOSED_STATUSES.includes(status));
  return {
    opinion,
    preauth: opinion && kind === "preauthorization" && status !== "awaiting-medical-review",
  };
}

export interface OpinionBody {
  opinion: Opinion;
  note?: string;
}

export function buildOpinion(form: { opinion?: string; note?: string }): RuleResult<OpinionBody> {
  // The lookup returns the listed literal, which narrows the loose string; unknown or missing text
  // ends in the error.
  const opinion = OPINIONS.find((known) => known === form.opinion);
  if (!opinion) return { error: "feature_claim.review.errors.opinion_required" };
  const note = written("note", form.note);
  // The note has been trimmed by now, so one made of blanks counts as missing. The other two
  // opinions go through without a note.
  if (opinion === "info-required" && !note.note) {
    return { error: "feature_claim.review.errors.note_required" };
  }
  return { body: { opinion, ...note } };
}

export const REVIEW_MODES = ["mandatory", "threshold", "disabled"] as const;
type ReviewMode = (typeof REVIEW_MODES)[number];

/** When an insurer's claims need a medical opinion; the threshold is a claimed amount. */
export type ReviewPolicyBody =
  { mode: Exclude<ReviewMode, "threshold">; threshold?: never } | { mode: "threshold"; threshold: number };

export function buildReviewPolicy(form: { mode?: string; threshold?: number }): RuleResult<ReviewPolicyBody> {
  const mode = REVIEW_MODES.find((known) => known === form.mode);
  if (!mode) return { error: "feature_claim.review.errors.mode_required" };
  // A threshold left over in the form is dropped here: mode "disabled" with threshold 500 is sent
  // as the mode alone.
  if (mode !== "threshold") return { body: { mode } };
  return isAboveZero(form.threshold)
    ? { body: { mode, threshold: form.threshold } }
    : { error: "feature_claim.review.errors.invalid_threshold" };
}
