/*
 * Takes claims through the steps of an insurer's side, on one invoice of 9100.3 XAF. Before a step
 * the tests ask `refusalOf` whether it is open, and compare the key of the message if it isn't.
 * The first test follows a claim to its last payment, the second a request for cover and the care
 * that relies on it.
 */
import type { Coverage, Invoice } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { isClosedClaim } from "#/components/billing/claims/isClosedClaim";
import { ownPayments } from "#/components/billing/invoicePayments";
import { newClaim } from "#/features/claims/newClaim";
import { type ClaimStep, decideCover, giveOpinion, pay, refusalOf, respond } from "./claimSteps";
import { submitted } from "./clearing";

const xaf = (value: number) => ({ value, currency: "XAF" }) as const;
/**
 * The line adds up to the total: 3 × 3000.1 is 9000.3, and the tax of 100 makes 9100.3.
 */
const invoice: Invoice = {
  resourceType: "Invoice",
  status: "issued",
  totalNet: xaf(9100.3),
  lineItem: [
    {
      priceComponent: [
        { type: "base", amount: xaf(3000.1) },
        { type: "tax", amount: xaf(100) },
      ],
      extension: [{ url: "quantity", valueInteger: 3 }],
    },
  ],
};
const coverage: Coverage = {
  resourceType: "Coverage",
  id: "c",
  status: "active",
  beneficiary: {},
  payor: [],
};
const claimed = (use: ListedClaim["use"]) => newClaim({ patientId: "p", invoice, coverage, use });

const CLOSED = "feature_claim.clearing.closed";
const ERRORS = "feature_claim.clearing.errors";

/** Takes a step that is open. */
function take<Body>(claim: ListedClaim, step: ClaimStep<Body>, body: Body): ListedClaim {
  // Asserted first, so that a step which should be refused can't pass unnoticed.
  expect(refusalOf(step, claim, body)).toBeUndefined();
  return step.change(claim, body);
}

test("a claim goes from the invoice to its last payment, and no step is taken before its time", () => {
  const partial = (approvedAmount: number) => ({
    outcome: "partial" as const,
    items: [{ sequence: 1, approvedAmount }],
  });
  // The threshold of 9000 lies below 9100.3, so an opinion is needed before the claim can be
  // decided.
  let claim = submitted(claimed("claim"), { mode: "threshold", threshold: 9000 });
  expect(refusalOf(respond, claim, partial(1))).toBe("feature_claim.review.required_hint");
  expect(refusalOf(giveOpinion, claim, { opinion: "info-required" })).toBe(
    "feature_claim.review.errors.note_required",
  );

  claim = take(claim, giveOpinion, { opinion: "favorable" });
  expect(refusalOf(pay, claim, { amount: 1 })).toBe(`${CLOSED}.decision_first`);
  // One hundredth above the claimed amount is already too much, here and for the payment below.
  expect(refusalOf(respond, claim, partial(9100.31))).toBe(`${ERRORS}.approved_exceeds_claimed`);

  // Accepted line by line, a claim reaches what its invoice asks for, taxes included.
  claim = take(claim, respond, partial(9100.3));
  expect(refusalOf(respond, claim, { outcome: "complete" })).toBe(`${CLOSED}.decided`);
  expect(refusalOf(pay, claim, { amount: 9100.31 })).toBe(`${ERRORS}.overpayment`);

  // Two payments, 9000.1 and 100.2, make exactly 9100.3. The claim must stay open after the first
  // and close with the second, although such decimals have no exact binary form.
  claim = take(claim, pay, { amount: 9000.1 });
  expect(isClosedClaim(claim)).toBe(false);
  claim = take(claim, pay, { amount: 100.2 });
  expect(isClosedClaim(claim)).toBe(true);
  expect(ownPayments(claim)).toHaveLength(2);
  expect(refusalOf(pay, claim, { amount: 1 })).toBe(`${CLOSED}.paid`);
});

test("cover of planned care is decided once, and shares the cost of the care that follows", () => {
  // The end date is so far off that the cover is valid whenever the test runs.
  const grant = {
    decision: "grant",
    coveragePercent: 80,
    ceiling: 9100.3,
    validUntil: "2999-12-31",
  } as const;
  const request = submitted(claimed("preauthorization"), { mode: "disabled" });
  expect(refusalOf(respond, request, { outcome: "complete" })).toBe(`${CLOSED}.cover_first`);
  expect(refusalOf(decideCover, request, { ...grant, ceiling: 9100.4 })).toBe(
    "feature_claim.review.errors.ceiling_exceeds_claimed",
  );

  const covered = take(request, decideCover, grant);
  for (const refusal of [refusalOf(decideCover, covered, grant), refusalOf(pay, covered, { amount: 1 })])
    expect(refusal).toBe(`${CLOSED}.cover_decided`);

  const preAuthRef = exchangeOf(covered)?.preauth?.preAuthRef;
  const care = newClaim({ patientId: "p", invoice, coverage, use: "claim", preAuthRef });
  // The care names its cover by reference only, so the covered request is handed over as well.
  const sentCare = submitted(care, { mode: "disabled" }, [covered]);
  // The insurer bears 80 % of 9100.3, which is 7280.24, and 1820.06 are left to the patient.
  const accepted = take(sentCare, respond, { outcome: "complete" });
  expect(exchangeOf(accepted)).toMatchObject({
    costSharing: { preAuthRef, insurerShare: 7280.24, patientShare: 1820.06 },
    response: { totalBenefit: 7280.24 },
  });
  // Starts again from `sentCare`, so a step must return a new claim and leave the old one
  // undecided. After the refusal the patient bears the whole amount.
  const refused = take(sentCare, respond, { outcome: "error", reasonCode: "not-covered" });
  expect(exchangeOf(refused)?.costSharing).toMatchObject({ insurerShare: 0, patientShare: 9100.3 });
});
