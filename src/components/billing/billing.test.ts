/*
 * Checks the billing rules without rendering anything: which care can go on an invoice, how
 * invoice lines are proposed and priced, and how payments reduce what is due. Small builders at
 * the top make just enough of each FHIR record for the functions under test, with casts where
 * required fields are left out. The records share the patient "p" and the invoice id "i", and the
 * expected values depend on these.
 */
import type { Encounter, Invoice, InvoiceLineItem, PaymentReconciliation, ServiceRequest } from "fhir/r4";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { billableCare, canSaveInvoice } from "./billableCare";
import { billedAmounts, linesToEdit } from "./billedLines";
import type { BillableReference } from "./invoiceReferences";
import { lineEntries, lineTypesFor, newLine, withLineEntries } from "./lineEntries";
import { netTotal } from "./lineTotals";
import {
  exceedsTotal,
  newPayment,
  payableTotal,
  paymentEntries,
  remainingDue,
  withPaymentEntries,
} from "./paymentEntries";

const subject = { reference: "Patient/p" };
const xaf = (value: number) => ({ value, currency: "XAF" as const });
/**
 * The extension by which a record points to the invoice that bills it; billableCare compares this
 * reference with that of the invoice being edited.
 */
const billedBy = (id: string) => [{ url: "invoice", valueReference: { reference: `Invoice/${id}` } }];
/**
 * The fields are spread last so that a test can replace the subject. Without a status an encounter
 * still counts as billable, because only cancelled and mistaken ones are left out.
 */
const encounter = (id: string, fields: object = {}) =>
  ({ resourceType: "Encounter", id, subject, ...fields }) as Encounter;
/**
 * The status has to be "completed", or billableCare would drop the request before looking at its
 * categories.
 */
const request = (id: string, ...categories: string[]) =>
  ({
    resourceType: "ServiceRequest",
    id,
    subject,
    status: "completed",
    category: categories.map((code) => ({ coding: [{ code }] })),
    code: { text: id },
  }) as ServiceRequest;
const { LAB_ANALYSIS, IMAGING_STUDY } = SERVICE_REQUEST;
const invoice = (fields: object = {}): Invoice => ({
  resourceType: "Invoice",
  id: "i",
  status: "draft",
  ...fields,
});
/**
 * Carries the record itself beside its reference. Without the content, billedLines could only fall
 * back to placeholder services, and would propose no lines for an encounter.
 */
const billing = (...records: BillableReference[]) =>
  records.map((resource) => ({
    url: "reference",
    valueReference: { reference: `${resource.resourceType}/${resource.id}`, resource },
  }));

test("a patient is billed for what was done for them and isn't billed elsewhere", () => {
  const care = {
    encounters: [
      encounter("open"),
      encounter("cancelled", { status: "cancelled" }),
      encounter("of-another", { subject: { reference: "Patient/q" } }),
      encounter("billed", { extension: billedBy("other") }),
      encounter("own", { extension: billedBy("i") }),
    ],
    serviceRequests: [
      request("scan", IMAGING_STUDY),
      request("both", IMAGING_STUDY, LAB_ANALYSIS),
      request("from-elsewhere", "RAD"),
      request("stay", SERVICE_REQUEST.HOSPITALIZATION),
    ],
  };
  // The order matters here. Laboratory tests are listed before the full list of tests, and a Map
  // keeps a repeated key at its first place, so "both" comes ahead of "scan" although it was given
  // later.
  const created = [
    "Encounter/open",
    "ServiceRequest/both",
    "ServiceRequest/scan",
    "ServiceRequest/from-elsewhere",
  ];
  expect([...billableCare("p", care).keys()]).toEqual(created);
  // With invoice "i" at hand, a record that this same invoice bills becomes selectable again.
  expect([...billableCare("p", care, invoice()).keys()]).toContain("Encounter/own");
  expect(billableCare("", care).size).toBe(0);
});

// The columns after the name are the ticked references, dirty, isEdit and the expected answer. A
// new invoice can be saved untouched, an existing one only after a change.
test.each([
  ["nothing chosen", [], true, false, false],
  ["a new invoice", ["Encounter/1"], false, false, true],
  ["one that wasn't changed", ["Encounter/1"], false, true, false],
  ["one that was", ["Encounter/1"], true, true, true],
])("%s", (_case, billableReferences, dirty, isEdit, isOffered) =>
  expect(canSaveInvoice({ patient: "p", billableReferences }, { dirty, isEdit })).toBe(isOffered),
);

describe("lines", () => {
  const visit = encounter("e", { type: [{ text: "Advice" }, { text: "Dressing" }] });
  // Sets the quantity to 2 along with the price, so each line comes to twice the value given.
  const price = (value: number) => (line: InvoiceLineItem) =>
    withLineEntries(line, { ...lineEntries(line), price: xaf(value), quantity: 2 });

  test("are proposed from what is billed, and tell what is asked for each record", () => {
    // The visit has two types and yields two lines, the scan yields one, and the encounter without
    // a type yields none.
    const draft = invoice({ extension: billing(visit, request("scan", IMAGING_STUDY), encounter("none")) });
    const proposed = linesToEdit(draft);
    expect(proposed.map((line) => line.chargeItemCodeableConcept?.text)).toEqual([
      "Advice",
      "Dressing",
      "scan",
    ]);
    // The draft has no lines yet, so no record has a known price.
    expect(billedAmounts(draft)).toEqual([undefined, undefined, undefined]);
    const priced = { ...draft, lineItem: proposed.map(price(10.1)) };
    // Existing lines are handed back as the same array, not proposed afresh.
    expect(linesToEdit(priced)).toBe(priced.lineItem);
    // Each line is 10.1 × 2 = 20.2. The visit takes the first two lines for 40.4, the scan takes
    // the next, and the last record has no line to take.
    expect(billedAmounts(priced)).toEqual([40.4, 20.2, undefined]);
  });

  test("keep what wasn't edited, and taxes until the price changes", () => {
    const taxed: InvoiceLineItem = {
      id: "kept",
      priceComponent: [
        { type: "base", amount: xaf(100) },
        { type: "tax", amount: xaf(10) },
      ],
    };
    expect(withLineEntries(taxed, lineEntries(taxed))).toEqual(taxed);
    // The base amount stays the price of one unit, while the tax follows the quantity from 10 to
    // 20. The net total is therefore 100 × 2 + 20 = 220.
    const twice = withLineEntries(taxed, { ...lineEntries(taxed), quantity: 2 });
    expect(twice).toEqual({
      ...taxed,
      priceComponent: [taxed.priceComponent?.[0], { type: "tax", amount: xaf(20) }],
      extension: [{ url: "quantity", valueInteger: 2 }],
    });
    expect(netTotal([twice])).toEqual(xaf(220));
    expect(withLineEntries(twice, { ...lineEntries(twice), quantity: 1 }).priceComponent).toEqual(
      taxed.priceComponent,
    );
    // A new price drops the old tax, which leaves 50 × 2 = 100.
    expect(netTotal([price(50)(taxed)])).toEqual(xaf(100));
  });

  test("are offered for what the invoice bills", () => {
    // A bare ServiceRequest reference doesn't tell imaging from other tests, so both "3" and "4"
    // are offered.
    expect(lineTypesFor(["VisionPrescription/1", "ServiceRequest/1"])).toEqual(["3", "4", "5"]);
    expect(lineTypesFor([])).toEqual([]);
    expect(netTotal([newLine("1")]).value).toBe(0);
  });
});

describe("payments", () => {
  const payment = (value?: number) =>
    ({ resourceType: "PaymentReconciliation", paymentAmount: { value } }) as PaymentReconciliation;

  // The columns are the total, the amounts received, what is still due and whether the total is
  // exceeded. Too much received leaves 0 due, never a negative sum. In floating point 0.1 + 0.2 is
  // slightly more than 0.3, yet it must count as paid exactly.
  test.each([
    [1000, [600], 400, false],
    [1000, [600, 400], 0, false],
    [1000, [600, 401], 0, true],
    [0.3, [0.1, 0.2], 0, false],
    [undefined, [600], 0, false],
  ])("of %s with %j received: %s due, above the total: %s", (total, amounts, due, isAbove) => {
    // The leading payment has no amount and must not turn the sums into NaN.
    const payments = [payment(), ...amounts.map(payment)];
    expect(remainingDue(total, payments)).toBe(due);
    expect(exceedsTotal(total, payments)).toBe(isAbove);
  });

  test("announced by a notice are not asked for again", () => {
    const notice = { resourceType: "PaymentNotice", contained: [payment(600)] };
    // Only the 600 inside the notice is taken off the 1000; the payment of 100 that stands
    // directly in the invoice is not.
    expect(payableTotal(invoice({ totalNet: xaf(1000), contained: [notice, payment(100)] }))).toBe(400);
    expect(payableTotal(invoice({ contained: [notice] }))).toBeUndefined();
  });

  test("change by what was edited", () => {
    const added = newPayment({ type: "1", typeLabel: "Cash", amount: 5, invoiceNumber: "F-1", place: 2 });
    const entries = paymentEntries(added);
    expect(entries).toMatchObject({ type: "1", reference: "PR-F-1-2", amount: { value: 5 } });
    // The note and the extra extension stand for content that the form doesn't edit and that has
    // to survive.
    const known = { ...added, note: "kept", extension: [...(added.extension ?? []), { url: "other" }] };
    expect(withPaymentEntries(known, { ...entries, reference: "R7" }, "Espèces")).toEqual({
      ...known,
      identifier: [{ system: "reference", value: "R7" }],
      extension: [
        { url: "type", valueCodeableConcept: { coding: [{ code: "1", display: "Espèces" }] } },
        { url: "other" },
      ],
    });

    // As another system sent it.
    const foreign = { ...known, identifier: [{ system: "urn:receipts", value: "7" }] };
    // An identifier of another system is kept, and the edited reference is added after it.
    expect(withPaymentEntries(foreign, { ...entries, reference: "R7" }, "Espèces").identifier).toEqual([
      { system: "urn:receipts", value: "7" },
      { system: "reference", value: "R7" },
    ]);
  });
});
