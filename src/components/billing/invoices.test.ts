/*
 * Checks the rules for an invoice's money, payments, billed references and status steps. The
 * builders below make records with just the fields that a case needs, cast to the FHIR types where
 * those ask for more. Tables of cases feed one assertion per row, while the tests of writes build
 * a record, pass it through a writing function and compare the result with what went in.
 */
import type { Invoice, InvoiceLineItem, PaymentReconciliation } from "fhir/r4";
import {
  invoicePaidLabel,
  invoiceSortOptions,
  invoiceTaxes,
  invoiceTotal,
  isFullyPaid,
  receivedSums,
  taxSums,
  totalSums,
} from "./invoiceAmounts";
import { getPayments, getPerceived, ownPayments, withPayments } from "./invoicePayments";
import { billedReferences, newInvoice, withBilledReferences } from "./invoiceReferences";
import { afterStep } from "./invoiceSteps";
import { withLines } from "./lineTotals";

/**
 * Issued unless the fields say otherwise, as they are spread last.
 */
const invoice = (fields: object = {}) =>
  ({ resourceType: "Invoice", status: "issued", ...fields }) as Invoice;
/**
 * Without a value the amount is still there but holds undefined, which has to add 0 to a sum.
 */
const payment = (value?: number) =>
  ({ resourceType: "PaymentReconciliation", paymentAmount: { value } }) as PaymentReconciliation;
const notice = (...contained: object[]) => ({ resourceType: "PaymentNotice", contained });
/**
 * Makes one price component per key, in the order of the keys, so the first key decides which
 * component comes first. A quantity of 0 is written as such; only undefined leaves the extension
 * out.
 */
const line = (amounts: Record<string, number | undefined>, quantity?: number): InvoiceLineItem => ({
  priceComponent: Object.entries(amounts).map(([type, value]) => ({
    type: type as "base",
    amount: { value, currency: "XAF" },
  })),
  ...(quantity !== undefined && { extension: [{ url: "quantity", valueInteger: quantity }] }),
});
/**
 * Has no currency on purpose: payments in francs must still be able to settle it.
 */
const net = (value: number) => ({ totalNet: { value } });
const euros = (value: number) => ({ totalNet: { value, currency: "EUR" } });
const inEuros: InvoiceLineItem = {
  priceComponent: [{ type: "base", amount: { value: 10, currency: "EUR" } }],
};
const paidIn = (currency: "EUR" | "XAF") => (value: number) => ({
  ...payment(),
  paymentAmount: { value, currency },
});
const francs = paidIn("XAF");
const paidEuros = paidIn("EUR")(10);

// Draft and cancelled win over any payments, and balanced means paid even without them. Otherwise
// each currency is settled by itself: 6000 XAF cover the 5000 XAF of one line but not the 10 EUR
// of the other, so that invoice is only partially paid. For the same reason 5000 XAF don't settle
// 100 EUR, although the number is larger.
test.each<[string, Invoice | undefined, ReturnType<typeof invoicePaidLabel>]>([
  ["no invoice", undefined, "issued"],
  ["a draft with payments", invoice({ status: "draft", contained: [payment(5)] }), "draft"],
  [
    "a paid one that was cancelled",
    invoice({ status: "cancelled", ...net(5), contained: [payment(5)] }),
    "cancelled",
  ],
  ["a balanced one without payments", invoice({ status: "balanced", ...net(5) }), "paid"],
  ["payments that reach the net", invoice({ ...net(0.3), contained: [payment(0.1), payment(0.2)] }), "paid"],
  ["payments above the net", invoice({ ...net(1000), contained: [payment(1200)] }), "paid"],
  ["payments below the net", invoice({ ...net(1000), contained: [payment(400)] }), "partially_paid"],
  ["payments without a net", invoice({ contained: [payment(500)] }), "partially_paid"],
  [
    "another currency than asked for",
    invoice({ ...euros(100), contained: [francs(5000)] }),
    "partially_paid",
  ],
  [
    "one of two currencies",
    invoice({ lineItem: [line({ base: 5000 }), inEuros], contained: [francs(6000)] }),
    "partially_paid",
  ],
  [
    "both currencies",
    invoice({ lineItem: [line({ base: 5000 }), inEuros], contained: [francs(5000), paidEuros] }),
    "paid",
  ],
  ["a total without a currency", invoice({ ...net(5000), contained: [francs(5000)] }), "paid"],
  ["nothing received", invoice({ ...net(1000), contained: [payment(0)] }), "issued"],
])("%s: the paid state", (_case, item, state) => expect(invoicePaidLabel(item)).toBe(state));

test("an invoice without a net total may be published without a warning", () => {
  // With nothing to compare against, the answer is true, whereas the paid label of an invoice with
  // payments but no net stays at partially paid.
  expect(isFullyPaid(invoice())).toBe(true);
  expect(isFullyPaid(invoice({ ...net(10), contained: [payment(9)] }))).toBe(false);
});

test("payments inside a notice count, deeper ones and those without an amount don't", () => {
  // The 3 lies in a notice within a notice, and getPayments looks only one level deep. The three
  // payments found are 100, 20 and the one without an amount, which is listed but adds 0, hence
  // 120.
  const paid = invoice({ contained: [payment(100), notice(payment(20), notice(payment(3))), payment()] });
  expect(getPayments(paid)).toHaveLength(3);
  expect(getPerceived(paid)).toBe(120);
  expect(getPerceived(undefined)).toBe(0);
});

// Base prices are multiplied by the quantity, taxes are not, and discounts are left out: 1000 × 3
// + 500 + 90 = 3590. A stored net of 0 is an answer of its own and isn't replaced by the 10 of the
// lines. The fractions must come out exactly, where plain addition would turn 0.1 + 0.2 into
// 0.30000000000000004.
test.each<[string, Invoice | undefined, { taxes: number; total: number }]>([
  ["no invoice", undefined, { taxes: 0, total: 0 }],
  ["a stored total of 0", invoice({ ...net(0), lineItem: [line({ base: 10 })] }), { taxes: 0, total: 0 }],
  [
    "quantities and taxes",
    invoice({ lineItem: [line({ base: 1000, discount: 50 }, 3), line({ base: 500, tax: 90 })] }),
    { taxes: 90, total: 3590 },
  ],
  ["a quantity of 0", invoice({ lineItem: [line({ base: 10 }, 0)] }), { taxes: 0, total: 10 }],
  [
    "fractions",
    invoice({ lineItem: [line({ base: 0.1, tax: 0.1 }, 3), line({ tax: 0.2 })] }),
    { taxes: 0.3, total: 0.6 },
  ],
  ["a missing price", invoice({ lineItem: [line({ base: undefined }), {}] }), { taxes: 0, total: 0 }],
])("%s: the amounts", (_case, item, amounts) =>
  expect({ taxes: invoiceTaxes(item), total: invoiceTotal(item) }).toEqual(amounts),
);

test("invoices are sorted by date, amount and status, those without one first", () => {
  const [first, second] = [invoice({ status: "balanced" }), invoice({ ...net(5), date: "2025-01-01" })];
  // Only the sign of a comparison matters to a sort, so its size is dropped. The first invoice has
  // neither date nor amount and must precede the second.
  expect(invoiceSortOptions().map(({ key, compare }) => [key, Math.sign(compare(first, second))])).toEqual([
    ["date", -1],
    ["amount", -1],
    ["status", -1],
  ]);
});

test("written lines bring their total, in the currency of the first", () => {
  const before = invoice({ note: [{ text: "kept" }] });
  // 1.1 × 3 is 3.3, the quantity of 0 counts as one unit and adds 2, and the missing value adds 0:
  // 5.3 in all.
  const lines = [line({ base: 1.1 }, 3), line({ base: 2 }, 0), line({ base: undefined })];
  expect(withLines(before, lines)).toEqual({
    ...before,
    lineItem: lines,
    totalNet: { value: 5.3, currency: "XAF" },
  });
  // The currency is read from the first line alone, so an empty line in front leaves the total
  // without one.
  expect(withLines(before, [{}, ...lines]).totalNet).toEqual({ value: 5.3 });
  // An amount that names no currency doesn't count as a second one: the total is still stored, 5.3
  // + 1 = 6.3.
  const unnamed = { priceComponent: [{ type: "base" as const, amount: { value: 1 } }] };
  expect(withLines(before, [...lines, unnamed]).totalNet).toEqual({ value: 6.3, currency: "XAF" });
});

test("amounts in several currencies are never added up", () => {
  const consultation: InvoiceLineItem = {
    priceComponent: [
      { type: "base", amount: { value: 10.5, currency: "EUR" } },
      { type: "tax", amount: { value: 2, currency: "EUR" } },
    ],
  };
  // The consultation comes twice: 2 × (10.5 + 2) = 25 EUR, of which 4 are taxes. The other line is
  // 2 × 5000 = 10,000 XAF.
  const lines = [consultation, line({ base: 5000 }, 2), consultation];
  const paid = { ...payment(5000), paymentAmount: { value: 5000, currency: "XAF" as const } };
  // The payment of 20 names no currency and is expected under EUR, the currency of the first line.
  const mixed = invoice({ lineItem: lines, contained: [payment(20), paid] });
  expect([totalSums(mixed), taxSums(mixed), receivedSums(mixed)]).toEqual([
    [
      { value: 25, currency: "EUR" },
      { value: 10_000, currency: "XAF" },
    ],
    [{ value: 4, currency: "EUR" }],
    [
      { value: 20, currency: "EUR" },
      { value: 5000, currency: "XAF" },
    ],
  ]);
  // Both old totals of 1 have to go when the lines have several currencies; a stored total left
  // behind would no longer match them.
  const edited = withLines({ ...mixed, totalNet: { value: 1 }, totalGross: { value: 1 } }, lines);
  expect(totalSums(edited)).toEqual(totalSums(mixed));
});

test("written references follow the other extensions and keep what was read with them", () => {
  const read = { reference: "Encounter/1", resource: { id: "1" } };
  const coverage = { url: "coverage", valueReference: { reference: "Coverage/1" } };
  const before = invoice({ extension: [{ url: "reference", valueReference: read }, coverage] });
  // The new reference is put before the one already read, to show that the given order is kept and
  // not the stored one.
  const after = withBilledReferences(before, [
    { reference: "ServiceRequest/2" },
    ...billedReferences(before),
  ]);
  // All reference extensions are taken out and added again at the end, which moves the coverage to
  // the front.
  expect(after.extension?.[0]).toEqual(coverage);
  expect(billedReferences(after)).toEqual([{ reference: "ServiceRequest/2" }, read]);
});

test("a new invoice is a draft of its references and nothing else", () =>
  expect(newInvoice("p1", [{ reference: "Encounter/1" }])).toEqual({
    resourceType: "Invoice",
    status: "draft",
    extension: [{ url: "reference", valueReference: { reference: "Encounter/1" } }],
    subject: { reference: "Patient/p1" },
  }));

test("written payments leave those of a notice alone", () => {
  const before = invoice({ contained: [payment(1), notice(payment(2))] });
  // Starting from getPayments instead would copy the notice's payment of 2 to the top level, where
  // it would count twice.
  const after = withPayments(before, [...ownPayments(before), payment(3)]);
  expect(after.contained).toEqual([notice(payment(2)), payment(1), payment(3)]);
});

// Each row holds a starting status, then what issue, publish and cancel lead to; undefined stands
// for a step that isn't allowed.
test.each([
  ["draft", "issued", undefined, "cancelled"],
  ["issued", undefined, "balanced", "cancelled"],
  ["balanced", undefined, undefined, undefined],
  ["cancelled", undefined, undefined, undefined],
  ["entered-in-error", undefined, undefined, undefined],
])("from %s: issued %s, published %s, cancelled %s", (status, ...next) => {
  const before = invoice({ status, ...net(1000) });
  const steps = (["issue", "publish", "cancel"] as const).map((step) => afterStep(before, step));
  // Comparing whole invoices also proves that a step changes the status and leaves the net alone.
  expect(steps).toEqual(next.map((reached) => reached && { ...before, status: reached }));
});
