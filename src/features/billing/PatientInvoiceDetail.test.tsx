/*
 * Checks what the invoice detail shows and how the money of a single line is split. Most
 * expectations follow from one sample line, whose sums are worked out by hand.
 */
import { screen, within } from "@testing-library/react-native";
import type { Invoice, InvoiceLineItem } from "fhir/r4";
import { lineMoney } from "#/components/billing/lineMoney";
import { draw } from "#/testing/draw";
import { PatientInvoiceDetail } from "./PatientInvoiceDetail";

const xaf = (value: number) => ({ value, currency: "XAF" });
/**
 * The base price is for one piece, the deduction and the tax for the whole line: 3 × 2,000 = 6,000
 * XAF, of which 1,500 are deducted, and 90 XAF of tax, not 270.
 */
const line: InvoiceLineItem = {
  chargeItemCodeableConcept: { text: "X-ray" },
  priceComponent: [
    { type: "base", amount: xaf(2000) },
    { type: "deduction", amount: xaf(1500) },
    { type: "tax", amount: xaf(90) },
  ],
  extension: [{ url: "quantity", valueInteger: 3 }],
};
/**
 * Takes any object, because the FHIR types know no `resource` inside a reference.
 */
const invoice = (fields: object): Invoice => ({ resourceType: "Invoice", status: "issued", ...fields });
/**
 * Looks inside one sum alone, as an equal amount may stand elsewhere on the page.
 */
const sum = (name: string) => within(screen.getByTestId(`featureinvoice-patientinvoicedetail-${name}`));

test("the facility above the issuing department bills, and the sums are the invoice's own", () => {
  const facility = { resourceType: "Organization", name: "Hôpital Bellerive" };
  const department = { resourceType: "Organization", name: "Radiology", partOf: { resource: facility } };
  draw(<PatientInvoiceDetail item={invoice({ issuer: { resource: department }, lineItem: [line] })} />);

  expect(screen.getByText("Hôpital Bellerive")).toBeOnTheScreen();
  expect(screen.queryByText("Radiology")).toBeNull();
  expect(screen.getByText(/× 3/)).toBeOnTheScreen();
  expect(sum("taxes").getByText("90 XAF")).toBeOnTheScreen();
  // The invoice brings no total, so it comes from the line: 6,000 + 90. The deduction doesn't
  // lower it.
  expect(sum("total").getByText("6,090 XAF")).toBeOnTheScreen();
  expect(sum("received").getByText("0 XAF")).toBeOnTheScreen();
});

test("an invoice without lines or taxes says so", () => {
  // Without lines, the total is the one that the invoice itself states.
  draw(<PatientInvoiceDetail item={invoice({ totalNet: xaf(500) })} />);
  expect(screen.getByText("No item")).toBeOnTheScreen();
  expect(screen.queryByTestId("featureinvoice-patientinvoicedetail-taxes")).toBeNull();
  expect(sum("total").getByText("500 XAF")).toBeOnTheScreen();
});

test("a line's price is shared between what is deducted and the rest", () => {
  expect(lineMoney(line)).toEqual({ total: xaf(6000), deductible: xaf(1500), nonDeductible: xaf(4500) });
  // A line without prices has no total, yet its rest is a zero without a currency.
  expect(lineMoney({})).toEqual({ total: undefined, deductible: undefined, nonDeductible: { value: 0 } });
});
