/*
 * Checks the two conversions an insurer's edit passes through: claim items to invoice lines and
 * back, and line to form entries and back. The first must keep the claimed total, the deductible
 * and the comment; the second must leave whatever wasn't edited as it was.
 */
import type { Claim, ClaimItem, InvoiceLineItem } from "fhir/r4";
import { claimedTotal } from "./claimAmounts";
import { claimLineEntries, withClaimLineEntries } from "./claimLineForm";
import { claimItems, claimLines } from "./claimLines";

const xaf = (value: number) => ({ value, currency: "XAF" });
const claimOf = (item: ClaimItem[]) => ({ resourceType: "Claim", item }) as Claim;
const base = (line: InvoiceLineItem) => claimLineEntries(line).price;
const SERVICE = { coding: [{ code: "24634-5", display: "Ultrasound" }] };

test("a line costs what is claimed for it, and goes back into the claim with the same total", () => {
  // One item for each way to a price: 3 times 0.1, which plain floating point makes
  // 0.30000000000000004, a quantity of 0 that must not fall back to 1, a net amount, and no price
  // at all.
  const claim = claimOf([
    { sequence: 1, productOrService: SERVICE, quantity: { value: 3 }, unitPrice: xaf(0.1) },
    { sequence: 2, productOrService: {}, quantity: { value: 0 }, unitPrice: xaf(500) },
    { sequence: 3, productOrService: {}, net: xaf(25000) },
    { sequence: 4, productOrService: {} },
  ]);
  const lines = claimLines(claim);
  expect(lines.map(base)).toEqual([xaf(0.3), xaf(0), xaf(25000), undefined]);
  // The way back writes a line's base price as net, which takes precedence over unit price times
  // quantity, so the three units aren't multiplied twice. Both totals are 25000.3.
  expect(claimedTotal(claimOf(claimItems(lines)))).toBe(claimedTotal(claim));
});

test("editing changes what was changed", () => {
  const line: InvoiceLineItem = {
    id: "1",
    chargeItemCodeableConcept: SERVICE,
    priceComponent: [
      { type: "base", amount: xaf(10000) },
      { type: "tax", amount: xaf(100) },
    ],
    extension: [{ url: "quantity", valuePositiveInt: 2 }],
  };
  const entries = claimLineEntries(line);
  // Entries that weren't touched give back an equal line, including the tax and the quantity,
  // which the form doesn't show.
  expect(withClaimLineEntries(entries, line)).toEqual(line);
  // The line had no deduction, so the new one is appended after the tax.
  expect(withClaimLineEntries({ ...entries, description: "2", deductible: xaf(1000) }, line)).toEqual({
    ...line,
    chargeItemCodeableConcept: { coding: [{ code: "2", display: "Inpatient encounter" }] },
    priceComponent: [...(line.priceComponent ?? []), { type: "deduction", amount: xaf(1000) }],
  });
});

test("a deductible and a comment go into the claim with their line, and are read back", () => {
  const line = withClaimLineEntries({
    description: "1",
    price: xaf(10000),
    deductible: xaf(1000),
    comment: "Seen twice",
  });
  const [read] = claimLines(claimOf(claimItems([line])));
  expect(claimLineEntries(read)).toEqual(claimLineEntries(line));
  // A second trip adds and loses nothing, so a claim can be corrected repeatedly.
  expect(claimItems([read])).toEqual(claimItems([line]));
});

test("a comment leaves two deductions as they are, which together are the deductible", () => {
  const line: InvoiceLineItem = {
    priceComponent: [
      { type: "deduction", code: { text: "Contract" }, amount: xaf(50) },
      { type: "base", amount: xaf(1000) },
      { type: "deduction", code: { text: "Season" }, amount: xaf(100) },
    ],
  };
  const entries = claimLineEntries(line);
  // The form shows one figure, 50 + 100.
  expect(entries.deductible).toEqual(xaf(150));
  expect(withClaimLineEntries({ ...entries, comment: "Checked" }, line).priceComponent).toEqual(
    line.priceComponent,
  );
  // Changing the figure replaces both deductions with one, so it reads back as 200 and not as 200
  // plus a leftover 100.
  const changed = withClaimLineEntries({ ...entries, deductible: xaf(200) }, line);
  expect(claimLineEntries(changed).deductible).toEqual(xaf(200));
});
