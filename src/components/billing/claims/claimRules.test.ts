/*
 * Pins down the rules of the claim modules as tables of inputs and results: what an insurer or a
 * reviewing doctor may do at each status, how their forms become request bodies or error keys, and
 * which words and colours a status gets. The form builders return either a body or an error, so a
 * row expects one of the two. The claims and exchanges are minimal objects with just the fields
 * that a rule reads.
 */
import type { Claim } from "fhir/r4";
import { i18n } from "#/i18n/i18n";
import { closedStepsKey } from "../closedSteps";
import { availableActions, buildAdjudication, DENIAL_REASONS, denialReasonKey } from "./adjudication";
import { claimedItems } from "./claimAmounts";
import { type ClaimExchange, EXCHANGE_STATUS_COLORS, exchangeBadge } from "./claimExchange";
import { claimStatusColor, taskStatusColor } from "./claimStatusColors";
import { eligibilityReasonKey, eligibilityStatusKey } from "./eligibility";
import { paidTotal, remainingToPay, validatePayment } from "./insurerPayments";
import { isClosedClaim } from "./isClosedClaim";
import {
  buildOpinion,
  buildReviewPolicy,
  OPINIONS,
  opinionKey,
  reviewActions,
  reviewStateKey,
} from "./medicalReview";
import { buildPreauth, preauthRefValid } from "./preauthorization";

/**
 * The expected error of an answer, as the full translation key.
 */
const clearing = (code: string) => ({ error: `feature_claim.clearing.errors.${code}` });
/**
 * The same for medical review and pre-authorisation, whose errors have their own group of keys. A
 * missing denial reason is reported from the clearing group in both flows.
 */
const review = (code: string) => ({ error: `feature_claim.review.errors.${code}` });
/**
 * The cast lets a test leave out fields that the Claim type requires.
 */
const claim = (fields: object) => ({ resourceType: "Claim", ...fields }) as Claim;
/**
 * Claimed amounts of 1000 and 500, without a total, so the claim is worth their sum, 1500. The
 * limits in the tables below rest on these numbers.
 */
const twoItems = claim({
  item: [
    { sequence: 1, net: { value: 1000 } },
    { sequence: 2, net: { value: 500 } },
  ],
});

test.each(["en", "fr"])("every coded value has its words in %s", async (language) => {
  await i18n.changeLanguage(language);
  // Keys are built from the exported lists where there is one, so a status, reason or opinion
  // added there is checked without touching this test.
  const keys = [
    ...Object.keys(EXCHANGE_STATUS_COLORS).map((status) => exchangeBadge(status).labelKey),
    ...DENIAL_REASONS.map(denialReasonKey),
    ...OPINIONS.map(opinionKey),
    ...["not-required", "pending", "info-required", "reviewed"].map(reviewStateKey),
    ...["no-coverage", "coverage_declared"].map(eligibilityReasonKey),
  ];
  // Comparing the missing keys with an empty list makes a failure name them.
  expect(keys.filter((key) => !i18n.exists(key))).toEqual([]);
});

test("a status that is missing reads as submitted, in grey as one that is unknown", () => {
  expect(exchangeBadge("partially-paid").color).toBe("secondary");
  // The label falls back to submitted but the colour doesn't: a stated submitted is primary, a
  // missing status is disabled.
  expect(exchangeBadge()).toEqual({ color: "disabled", labelKey: "feature_claim.clearing.status.submitted" });
  expect(exchangeBadge("on-its-way").color).toBe("disabled");
});

const DECISIONS = ["complete", "partial", "error"];
/**
 * The const assertion keeps the literal type, which the exchange's outcome needs.
 */
const queued = { outcome: "queued" } as const;

// Each row holds a name, the exchange, the answers open to the insurer and whether a payment can
// be recorded. Queuing is offered at some statuses and drops out once the response is already
// queued: a reviewed claim then keeps the three decisions, while one awaiting the doctor has
// nothing left.
test.each<[string, ClaimExchange | undefined, string[], boolean]>([
  ["no record", undefined, [], false],
  ["off the network", { routed: false, status: "submitted" }, [], false],
  ["a pre-authorisation", { routed: true, kind: "preauthorization", status: "submitted" }, [], false],
  ["submitted", { routed: true, status: "submitted" }, ["queued", ...DECISIONS], false],
  ["in review", { routed: true, status: "in-review" }, DECISIONS, false],
  ["awaiting the doctor", { routed: true, status: "awaiting-medical-review" }, ["queued"], false],
  ["the same, queued", { routed: true, status: "awaiting-medical-review", response: queued }, [], false],
  ["reviewed", { routed: true, status: "medically-reviewed" }, ["queued", ...DECISIONS], false],
  ["the same, queued", { routed: true, status: "medically-reviewed", response: queued }, DECISIONS, false],
  ["accepted", { routed: true, status: "accepted" }, [], true],
  ["partially paid", { routed: true, status: "partially-paid" }, [], true],
  ["paid", { routed: true, status: "paid" }, [], false],
])("%s: what the insurer may do", (_case, exchange, respond, pay) =>
  expect(availableActions(exchange)).toEqual({ respond, pay }),
);

test("an item is claimed at its net value, else at price times quantity", () => {
  // A net of 0 is a stated amount and beats the price of 9. A missing quantity counts as 1, giving
  // 7, while a quantity of 0 gives 0. An item without any price is claimed at 0.
  const item = [
    { sequence: 1, net: { value: 0 }, unitPrice: { value: 9 } },
    { sequence: 2, unitPrice: { value: 0.1 }, quantity: { value: 3 } },
    { sequence: 3, unitPrice: { value: 7 } },
    { sequence: 4, unitPrice: { value: 7 }, quantity: { value: 0 } },
    { sequence: 5 },
  ];
  expect(claimedItems(claim({ item })).map(({ claimed }) => claimed)).toEqual([0, 0.3, 7, 0, 0]);
});

// Each row holds a name, the arguments of the builder and the expected result. A partial answer
// needs an amount of 0 or more for every item, and none above what is claimed. With 1001 approved
// of 1000 and the second item empty, the excess is what gets reported. Texts are trimmed, and a
// blank disposition is left out of the body.
test.each<[string, Parameters<typeof buildAdjudication>, object]>([
  ["accepted", [{ outcome: "complete", disposition: "  " }], { body: { outcome: "complete" } }],
  ["rejected without a reason", [{ outcome: "error" }], clearing("reason_required")],
  [
    "rejected for a reason of its own",
    [{ outcome: "error", reasonCode: "mood" }],
    clearing("reason_required"),
  ],
  [
    "rejected",
    [{ outcome: "error", reasonCode: "duplicate", disposition: " Twice " }],
    { body: { outcome: "error", reasonCode: "duplicate", disposition: "Twice" } },
  ],
  ["no items", [{ outcome: "partial", approved: { 1: 5 } }, claim({})], clearing("items_required")],
  ["an amount missing", [{ outcome: "partial", approved: { 1: 5 } }, twoItems], clearing("items_required")],
  [
    "a negative amount",
    [{ outcome: "partial", approved: { 1: -1, 2: 0 } }, twoItems],
    clearing("items_required"),
  ],
  [
    "too much, then none",
    [{ outcome: "partial", approved: { 1: 1001 } }, twoItems],
    clearing("approved_exceeds_claimed"),
  ],
  [
    "approved in part",
    [{ outcome: "partial", approved: { 1: 1000, 2: 0 } }, twoItems],
    {
      body: {
        outcome: "partial",
        items: [
          { sequence: 1, approvedAmount: 1000 },
          { sequence: 2, approvedAmount: 0 },
        ],
      },
    },
  ],
])("%s: the insurer's answer", (_case, [form, claimed], result) =>
  expect(buildAdjudication(form, claimed)).toEqual(result),
);

test("the insurer pays at most what it still owes", () => {
  // Amounts that floating point gets wrong: 0.3 - 0.2 comes out slightly below 0.1, so without
  // exact rounding the last payment of 0.1 would be refused as too much.
  const exchange: ClaimExchange = {
    response: { totalBenefit: 0.3 },
    payments: [{ amount: 0.1 }, { amount: 0.1 }],
  };
  expect([paidTotal(exchange), remainingToPay(exchange)]).toEqual([0.2, 0.1]);
  expect(validatePayment(0.1, exchange)).toBeUndefined();
  expect(validatePayment(0.11, exchange)).toBe(clearing("overpayment").error);
  expect(validatePayment(0, exchange)).toBe(clearing("invalid_amount").error);
  expect(validatePayment(undefined, exchange)).toBe(clearing("invalid_amount").error);
  // With 0.2 paid on a benefit of 0.1 the rest is 0, not -0.1.
  expect(remainingToPay({ ...exchange, response: { totalBenefit: 0.1 } })).toBe(0);
  expect(remainingToPay()).toBe(0);
});

// The two flags say whether a medical opinion and a pre-authorisation decision are open. A
// pre-authorisation without a status has both open; while it awaits the medical review only the
// opinion is; once granted, neither.
test.each<[ClaimExchange | undefined, boolean, boolean]>([
  [undefined, false, false],
  [{ routed: false, status: "submitted" }, false, false],
  [{ routed: true, kind: "claim", status: "in-review" }, true, false],
  [{ routed: true, kind: "preauthorization" }, true, true],
  [{ routed: true, kind: "preauthorization", status: "awaiting-medical-review" }, true, false],
  [{ routed: true, kind: "preauthorization", status: "preauth-granted" }, false, false],
])("%j: medical opinion %s, pre-authorisation %s", (exchange, opinion, preauth) =>
  expect(reviewActions(exchange)).toEqual({ opinion, preauth }),
);

test("a doctor who asks for more says what", () => {
  // A note of blanks counts as empty. That is an error only when more information is asked for;
  // with a favourable opinion the note is just left out.
  expect(buildOpinion({ opinion: "info-required", note: " " })).toEqual(review("note_required"));
  expect(buildOpinion({ opinion: "favorable", note: " " })).toEqual({ body: { opinion: "favorable" } });
  expect(buildOpinion({ opinion: "perhaps", note: "x" })).toEqual(review("opinion_required"));
});

test("only a review from an amount on has a threshold", () => {
  // The threshold is dropped in any mode that doesn't use it, and must be above 0 in the one that
  // does.
  expect(buildReviewPolicy({ mode: "mandatory", threshold: 5 })).toEqual({ body: { mode: "mandatory" } });
  expect(buildReviewPolicy({ mode: "threshold", threshold: 5 })).toEqual({
    body: { mode: "threshold", threshold: 5 },
  });
  expect(buildReviewPolicy({ mode: "threshold", threshold: 0 })).toEqual(review("invalid_threshold"));
  expect(buildReviewPolicy({})).toEqual(review("mode_required"));
});

/**
 * The builder takes the day as an argument, so these results don't depend on when the tests run.
 */
const TODAY = "2025-06-10";
/**
 * A grant at its limits: it ends today, the last day allowed, and its ceiling of 1500 is all that
 * the two items claim. Most rows below change one field of it.
 */
const grant = { decision: "grant", coveragePercent: 80, ceiling: 1500, validUntil: TODAY };

// The end is cut to its date, so a time of day on it doesn't matter. A grant drops the reason
// code. A refusal is checked for its reason alone: the ceiling of -1 raises no error and isn't
// sent.
test.each<[string, Parameters<typeof buildPreauth>[0], object]>([
  [
    "granted until today",
    { ...grant, validUntil: `${TODAY}T22:00:00Z`, reasonCode: "other" },
    { body: grant },
  ],
  ["until yesterday", { ...grant, validUntil: "2025-06-09" }, review("invalid_period")],
  ["no end", { ...grant, validUntil: undefined }, review("invalid_period")],
  ["no rate", { ...grant, coveragePercent: undefined }, review("invalid_percent")],
  ["half a percent", { ...grant, coveragePercent: 0.5 }, review("invalid_percent")],
  ["more than all", { ...grant, coveragePercent: 100.5 }, review("invalid_percent")],
  ["a ceiling of 0", { ...grant, ceiling: 0 }, review("invalid_ceiling")],
  ["more than claimed", { ...grant, ceiling: 1501 }, review("ceiling_exceeds_claimed")],
  ["no decision", { ...grant, decision: undefined }, review("decision_required")],
  ["refused without a reason", { ...grant, decision: "refuse" }, clearing("reason_required")],
  [
    "refused",
    { decision: "refuse", reasonCode: "not-covered", ceiling: -1 },
    { body: { decision: "refuse", reasonCode: "not-covered" } },
  ],
])("%s: the pre-authorisation", (_case, form, result) =>
  expect(buildPreauth(form, twoItems, TODAY)).toEqual(result),
);

// The stated total of 0 takes precedence over the items' 1500, so even a valid grant is above what
// is claimed.
test("a claim of nothing is covered with nothing", () =>
  expect(buildPreauth(grant, claim({ ...twoItems, total: { value: 0 } }), TODAY)).toEqual(
    review("ceiling_exceeds_claimed"),
  ));

// The number is optional, so missing and empty pass, and spaces around it are ignored. Blanks
// alone fail, as do lower-case letters and a date part of seven digits.
test.each([
  [undefined, true],
  ["", true],
  [" PEC-20250610-AB12CD ", true],
  ["   ", false],
  ["pec-20250610-AB12CD", false],
  ["PEC-20250610-ab12cd", false],
  ["PEC-2025061-AB12CD", false],
])("the pre-authorisation number %j is valid: %s", (value, valid) =>
  expect(preauthRefValid(value)).toBe(valid),
);

test("a coverage that is only declared isn't shown as confirmed", () => {
  // The verdict is looked at before the flag, so eligible alone doesn't turn an unconfirmed
  // coverage green.
  expect(eligibilityStatusKey({ verdict: "unknown", eligible: true }).color).toBe("warning");
  expect(eligibilityStatusKey({ verdict: "", eligible: true }).color).toBe("success");
  expect(eligibilityStatusKey({ verdict: "", eligible: false }).color).toBe("error");
});

test("tasks and claims are coloured by how they stand", () => {
  const tasks = ["completed", "ready", "failed", "on-hold", undefined] as const;
  // A status without a colour of its own, here on-hold, is shown as waiting; only a missing one is
  // grey.
  expect(tasks.map(taskStatusColor)).toEqual(["success", "primary", "error", "warning", "disabled"]);
  const claims = ["active", "draft", "entered-in-error", undefined] as const;
  expect(claims.map(claimStatusColor)).toEqual(["success", "warning", "error", "disabled"]);
});

// The same kind of block reads differently by kind: an undecided claim asks for a decision, an
// undecided pre-authorisation for a cover decision.
test.each([
  [{ status: "in-review" }, "decision_first"],
  [{ status: "partially-paid" }, "decided"],
  [{ status: "rejected" }, "rejected"],
  [{ status: "paid" }, "paid"],
  [{ status: "submitted", kind: "preauthorization" }, "cover_first"],
  [{ status: "preauth-granted", kind: "preauthorization" }, "cover_decided"],
] as const)("%j says why a step can't be taken: %s", (exchange, reason) => {
  // Every row is routed, which is added here to keep the table short.
  expect(closedStepsKey({ routed: true, ...exchange })).toBe(`feature_claim.clearing.closed.${reason}`);
});

// Either status can close a claim: its own, as with cancelled while still in review, or the
// exchange's. Partially paid stays open, since a further payment can follow.
test.each([
  [{ status: "active" }, false],
  [{ status: "active", exchange: { status: "partially-paid" } }, false],
  [{ status: "active", exchange: { status: "paid" } }, true],
  [{ status: "active", exchange: { status: "preauth-refused" } }, true],
  [{ status: "cancelled", exchange: { status: "in-review" } }, true],
])("%j is a closed claim: %s", (fields, isClosed) => expect(isClosedClaim(claim(fields))).toBe(isClosed));
