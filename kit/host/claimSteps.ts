import {
  type AdjudicationBody,
  availableActions,
  buildAdjudication,
} from "#/components/billing/claims/adjudication";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { withCorrections } from "#/components/billing/claims/claimLines";
import { type PaymentBody, validatePayment } from "#/components/billing/claims/insurerPayments";
import { buildOpinion, type OpinionBody, reviewActions } from "#/components/billing/claims/medicalReview";
import { buildPreauth, type PreauthDecisionBody } from "#/components/billing/claims/preauthorization";
import { closedStepsKey } from "#/components/billing/closedSteps";
import { paid, preauthorized, responded, reviewed, sent } from "./clearing";

/** A step that an insurer takes with a claim. The server trusts no screen, so it holds the rules as well. */
export interface ClaimStep<Body> {
  /** Tells the insurer that the step is taken, also in the claim's activity log. */
  successKey: string;
  isOpen: (claim: ListedClaim, body: Body) => boolean;
  /** The translation key of what is wrong with the entries. */
  errorOf: (claim: ListedClaim, body: Body) => string | undefined;
  change: (claim: ListedClaim, body: Body) => ListedClaim;
}

export const respond: ClaimStep<AdjudicationBody> = {
  successKey: "feature_claim.clearing.success.response",
  isOpen: (claim, { outcome }) => availableActions(sent(claim)).respond.includes(outcome),
  errorOf: (claim, body) => {
    const items = body.outcome === "partial" ? body.items : [];
    const approved = Object.fromEntries(items.map((item) => [item.sequence, item.approvedAmount]));
    return buildAdjudication({ ...body, approved }, withCorrections(claim, body.correctedItems)).error;
  },
  change: responded,
};

export const pay: ClaimStep<PaymentBody> = {
  successKey: "feature_claim.clearing.success.payment",
  isOpen: (claim) => availableActions(sent(claim)).pay,
  errorOf: (claim, { amount }) => validatePayment(amount, sent(claim)),
  change: paid,
};

export const giveOpinion: ClaimStep<OpinionBody> = {
  successKey: "feature_claim.review.success.opinion",
  isOpen: (claim) => reviewActions(sent(claim)).opinion,
  errorOf: (_claim, body) => buildOpinion(body).error,
  change: reviewed,
};

export const decideCover: ClaimStep<PreauthDecisionBody> = {
  successKey: "feature_claim.review.success.preauth",
  isOpen: (claim) => reviewActions(sent(claim)).preauth,
  errorOf: (claim, body) => buildPreauth(body, claim).error,
  change: preauthorized,
};

/** The translation key of why the step can't be taken; nothing when it can. */
export const refusalOf = <Body>(step: ClaimStep<Body>, claim: ListedClaim, body: Body): string | undefined =>
  step.isOpen(claim, body)
    ? step.errorOf(claim, body)
    : (closedStepsKey(sent(claim)) ?? "feature_claim.review.required_hint");
