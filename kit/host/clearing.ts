/*
 * Works out how a claim looks after each step between facility and insurer: submission, response,
 * payment, medical opinion and decision on cover. Each step takes the claim and the entries, reads
 * the exchange through `sent` or `exchangeOf`, and returns a new claim with a changed exchange, so
 * storing the result is left to the caller. No step tests whether it may be taken; `refusalOf`
 * answers that and has to be asked first.
 */
import type { Claim, PaymentReconciliation } from "fhir/r4";
import type { AdjudicationBody } from "#/components/billing/claims/adjudication";
import { claimCurrency, claimedTotal, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { type ClaimExchange, exchangeOf } from "#/components/billing/claims/claimExchange";
import { withCorrections } from "#/components/billing/claims/claimLines";
import { type PaymentBody, remainingToPay } from "#/components/billing/claims/insurerPayments";
import type { OpinionBody, ReviewPolicyBody } from "#/components/billing/claims/medicalReview";
import type { PreauthDecisionBody } from "#/components/billing/claims/preauthorization";
import { newPayment, PAYMENT_TYPES } from "#/components/billing/paymentEntries";
import { dayKey } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { exactAmount, sumOf } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";

/** What the server makes of a claim at each step between facility and insurer. */
type Change<Body> = (claim: ListedClaim, body: Body) => ListedClaim;

/**
 * The merge is shallow: a part such as `medicalReview` or `response` is replaced as a whole, and
 * parts that aren't named stay. A claim without an exchange gets the starting one from `sent`
 * underneath.
 */
const withExchange = (claim: ListedClaim, change: Partial<ClaimExchange>): ListedClaim => ({
  ...claim,
  exchange: { ...sent(claim), ...change },
});

/** How a claim begins; demo claims start here too. */
export const sent = (claim: Claim): ClaimExchange =>
  exchangeOf(claim) ?? {
    routed: true,
    kind: claim.use === "preauthorization" ? "preauthorization" : "claim",
    circuit: "tiers-payant",
    status: "submitted",
    ageDays: 0,
    overdue: false,
  };

/** Who bears what of the care that an insurer has agreed to cover. */
function costSharing(claim: ListedClaim, others: readonly ListedClaim[]): ClaimExchange["costSharing"] {
  // Only the first reference of the first insurance counts.
  const preAuthRef = claim.insurance[0]?.preAuthRef?.[0];
  const granted = others
    .map((other) => exchangeOf(other)?.preauth)
    .find((cover) => cover?.preAuthRef === preAuthRef);
  // Both are tested because a claim without a reference can match another one without cover in the
  // search above.
  if (!preAuthRef || !granted) return undefined;
  const { coveragePercent, ceiling } = granted;
  const total = claimedTotal(claim);
  // The ceiling limits the insurer's part, and the patient bears the rest. For a total of 50,000
  // at 80 percent with a ceiling of 30,000, the smaller of 30,000 and 40,000 is taken, which
  // leaves 20,000 to the patient.
  const insurerShare = Math.min(ceiling, exactAmount((total * coveragePercent) / 100));
  return { preAuthRef, coveragePercent, insurerShare, patientShare: exactAmount(total - insurerShare) };
}

/** A new claim, which waits for the medical adviser where the insurer's setting asks for it. */
export function submitted(
  claim: ListedClaim,
  policy: ReviewPolicyBody,
  /** Among them the request for cover that the claim may name. */
  others: readonly ListedClaim[] = [],
): ListedClaim {
  // A total equal to the threshold already waits.
  const waits =
    policy.mode === "mandatory" || (policy.mode === "threshold" && claimedTotal(claim) >= policy.threshold);
  // Without a wait no status is set, so the one from `sent` stands.
  return withExchange(claim, {
    costSharing: costSharing(claim, others),
    ...(waits && { status: "awaiting-medical-review", medicalReview: { state: "pending" } }),
  });
}

/**
 * There is no entry for "queued", which `statusAfter` has to handle before it looks here.
 */
const STATUS_AFTER = {
  complete: "accepted",
  partial: "partially-accepted",
  error: "rejected",
} as const;

function benefitOf(claim: ListedClaim, body: AdjudicationBody): number | undefined {
  // Full approval pays the corrected total, but no more than the agreed insurer's share: 45,000
  // with a share of 30,000 gives 30,000.
  if (body.outcome === "complete") {
    const total = claimedTotal(withCorrections(claim, body.correctedItems));
    return Math.min(total, sent(claim).costSharing?.insurerShare ?? total);
  }
  // A refused or queued claim has no benefit, which differs from a benefit of 0.
  return body.outcome === "partial" ? sumOf(body.items, ({ approvedAmount }) => approvedAmount) : undefined;
}

/** To look into a claim doesn't replace the medical opinion that it waits for. */
function statusAfter(claim: ListedClaim, { outcome }: AdjudicationBody): ClaimExchange["status"] {
  if (outcome !== "queued") return STATUS_AFTER[outcome];
  const { status } = sent(claim);
  return status === "submitted" ? "in-review" : status;
}

/** The patient bears what the insurer hasn't taken on. */
function sharedAsDecided(claim: ListedClaim, totalBenefit?: number): Partial<ClaimExchange> {
  const { costSharing } = sent(claim);
  // While no amount is decided, as for a queued claim, the shares agreed at submission stay.
  if (!costSharing || totalBenefit === undefined) return {};
  const patientShare = exactAmount(claimedTotal(claim) - totalBenefit);
  return { costSharing: { ...costSharing, insurerShare: totalBenefit, patientShare } };
}

export const responded: Change<AdjudicationBody> = (claim, body) => {
  const totalBenefit = benefitOf(claim, body);
  // A refusal counts as 0 in the sharing, so the patient's share becomes the whole total, while
  // the response itself carries no benefit.
  return withExchange(claim, {
    ...sharedAsDecided(claim, body.outcome === "error" ? 0 : totalBenefit),
    status: statusAfter(claim, body),
    response: {
      outcome: body.outcome,
      disposition: body.disposition,
      totalBenefit,
      ...(body.correctedItems && { correctedItems: body.correctedItems }),
      ...(body.outcome === "error" && { reasonCode: body.reasonCode }),
    },
  });
};

export const paid: Change<PaymentBody> = (claim, { amount, date = dayKey(), reference }) => {
  const payments = [...(exchangeOf(claim)?.payments ?? []), { amount, date }];
  // The new payment has to be in the list before the remainder is worked out, or the last one
  // would leave the claim partially paid.
  const isSettled = remainingToPay({ ...exchangeOf(claim), payments }) === 0;
  const transfer = newPayment({
    type: "3",
    typeLabel: i18n.t(PAYMENT_TYPES["3"]),
    amount,
    invoiceNumber: resourceIdentifier(claim),
    place: payments.length,
  });
  // The spread comes first so that the fields below replace those of `transfer`. The count
  // includes this payment, so the second one of a claim ends in "-payment-2".
  const payment: PaymentReconciliation = {
    ...transfer,
    id: `${claim.id}-payment-${payments.length}`,
    paymentDate: date,
    paymentAmount: { value: amount, currency: claimCurrency(claim) as "XAF" },
    ...(reference && { identifier: [{ system: "reference", value: reference }] }),
  };
  // The payment is held twice: in short in the exchange, from which the remainder is worked out,
  // and in full among the contained resources.
  return withExchange(
    { ...claim, contained: [...(claim.contained ?? []), payment] },
    { payments, status: isSettled ? "paid" : "partially-paid" },
  );
};

export const reviewed: Change<OpinionBody> = (claim, { opinion, note }) => {
  // Earlier opinions are carried over here because `withExchange` replaces `medicalReview` as a
  // whole.
  const opinions = [
    ...(exchangeOf(claim)?.medicalReview?.opinions ?? []),
    { date: dayKey(), opinion, ...(note && { note }) },
  ];
  // A question keeps the claim waiting, with the note as the request; any other opinion ends the
  // wait.
  return opinion === "info-required"
    ? withExchange(claim, {
        status: "awaiting-medical-review",
        medicalReview: { state: "info-required", request: note, opinions },
      })
    : withExchange(claim, { status: "medically-reviewed", medicalReview: { state: "reviewed", opinions } });
};

export const preauthorized: Change<PreauthDecisionBody> = (claim, body) => {
  if (body.decision === "refuse") {
    const { reasonCode, disposition } = body;
    return withExchange(claim, {
      status: "preauth-refused",
      response: { outcome: "error", reasonCode, disposition },
    });
  }
  const { coveragePercent, ceiling, validUntil, disposition } = body;
  const validFrom = dayKey();
  // `costSharing` finds the cover by this reference. The last six base-36 digits of the clock come
  // round again after about 25 days, and the date in front keeps such references apart.
  const preAuthRef = `PEC-${validFrom.replaceAll("-", "")}-${Date.now().toString(36).slice(-6).toUpperCase()}`;
  return withExchange(claim, {
    status: "preauth-granted",
    preauth: { preAuthRef, coveragePercent, ceiling, validFrom, validUntil, expired: false },
    response: { outcome: "complete", disposition },
  });
};
