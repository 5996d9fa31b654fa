/*
 * Checks what a claim's clearing record puts on screen, in the summary and in the badge. `summary`
 * draws one fixed claim of 10,000 EUR with the exchange under test; `line` then searches within a
 * single row, and `hasLine` tells whether a row exists at all. Use `hasLine` for absences, since
 * `line` throws when its row is missing.
 */
import { screen, within } from "@testing-library/react-native";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
import { draw } from "#/testing/draw";
import { ClaimExchangeSummary } from "./ClaimExchangeSummary";

const claim = { resourceType: "Claim", total: { value: 10000, currency: "EUR" } } as ListedClaim;
const summary = (exchange?: ClaimExchange) =>
  draw(<ClaimExchangeSummary claim={claim} exchange={exchange} />);
const line = (name: string) => within(screen.getByTestId(`featureclaim-exchangesummary-${name}`));
const hasLine = (name: string) => screen.queryByTestId(`featureclaim-exchangesummary-${name}`) !== null;

test("an answer comes with what was approved, paid and is left", () => {
  summary({
    routed: true,
    status: "partially-paid",
    ageDays: 3,
    costSharing: { preAuthRef: "", coveragePercent: 0 },
    medicalReview: { state: "not-required", request: "X-ray" },
    response: { outcome: "partial", reasonCode: "tariff-exceeded", totalBenefit: 8000.3 },
    payments: [{ amount: 0.1 }, { amount: 0.2, date: "2025-03-04" }],
  });
  expect(screen.getByText("Submitted 3 day(s) ago")).toBeOnTheScreen();
  // Zero percent is a value to show, not a missing one.
  expect(line("coverage-percent").getByText("0 %")).toBeOnTheScreen();
  expect(hasLine("pec-number")).toBe(false);
  expect(hasLine("review-request")).toBe(false);
  // Comes from `totalBenefit`, not from the 10,000 claimed.
  expect(line("approved").getByText("8,000.3 EUR")).toBeOnTheScreen();
  // In floating point 0.1 + 0.2 gives 0.30000000000000004, which must not reach the text.
  expect(line("paid").getByText("0.3 EUR")).toBeOnTheScreen();
  // Counted from the approved amount: 8,000.3 - 0.3 = 8,000.
  expect(line("remaining").getByText("8,000 EUR")).toBeOnTheScreen();
  // A payment without a date gets a general title; the next one is titled with its date.
  expect(line("payment-0").getByText("Payment")).toBeOnTheScreen();
  expect(line("payment-1").getByText("March 4, 2025")).toBeOnTheScreen();
});

test("amounts wait for a decision, payments don't", () => {
  summary({ routed: true, response: { outcome: "queued" }, payments: [{ amount: 5 }] });
  expect(line("outcome").getByText("In review")).toBeOnTheScreen();
  // A queued answer is no decision, so the paid total is held back while the payment itself is
  // listed.
  expect(hasLine("paid")).toBe(false);
  expect(line("payment-0").getByText("5 EUR")).toBeOnTheScreen();
});

test("an insurer outside the network has no answer to show", () => {
  // The response is complete and has a benefit, yet `routed: false` keeps it off the screen.
  summary({ routed: false, response: { outcome: "complete", totalBenefit: 5 } });
  expect(screen.getByText(/^Insurer outside the TALVO network/)).toBeOnTheScreen();
  expect(hasLine("outcome")).toBe(false);
});

test("a claim without a clearing record shows nothing of one", () => {
  summary();
  expect(screen.toJSON()).toBeNull();
});

test("a late answer is said in the badge", () => {
  draw(<ExchangeBadge id="badge" exchange={{ status: "in-review", overdue: true }} />);
  expect(screen.getByText("In review · overdue")).toBeOnTheScreen();
});
