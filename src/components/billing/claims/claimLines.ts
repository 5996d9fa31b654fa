import type { Claim, ClaimItem, Extension, InvoiceLineItem } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { lineDeduction } from "../lineMoney";
import { claimedItems } from "./claimAmounts";

/** What an insurer notes of a line; a claim's items have no fields for it. */
export const claimNotes = (line: InvoiceLineItem): Extension[] => {
  const valueMoney = lineDeduction(line);
  const valueString = getExtension(line, "comment")?.valueString;
  return [
    ...(valueMoney ? [{ url: "deductible", valueMoney }] : []),
    ...(valueString ? [{ url: "comment", valueString }] : []),
  ];
};

/** A claim's items as the lines of an invoice. A line's base price is what is claimed for all its units. */
export function claimLines(claim?: Claim): InvoiceLineItem[] {
  const claimed = claimedItems(claim);
  return (claim?.item ?? []).map((item, index) => {
    const { productOrService, sequence, quantity, unitPrice, net } = item;
    const price = net ?? unitPrice;
    const deductible = getExtension(item, "deductible")?.valueMoney;
    const comment = getExtension(item, "comment");
    return {
      chargeItemCodeableConcept: productOrService,
      sequence,
      extension: [
        ...(quantity ? [{ url: "quantity", valuePositiveInt: quantity.value }] : []),
        ...(unitPrice ? [{ url: "price", valueMoney: unitPrice }] : []),
        ...(comment ? [comment] : []),
      ],
      ...((price || deductible) && {
        priceComponent: [
          { type: "base", ...(price && { amount: { ...price, value: claimed[index].claimed } }) },
          ...(deductible ? [{ type: "deduction" as const, amount: deductible }] : []),
        ],
      }),
    };
  });
}

/** The way back, also for lines that were entered by hand. */
export const claimItems = (lines: readonly InvoiceLineItem[]): ClaimItem[] =>
  lines.map((line, index) => {
    const net = line.priceComponent?.find(({ type }) => type === "base")?.amount;
    const unitPrice = getExtension(line, "price")?.valueMoney;
    const extension = claimNotes(line);
    return {
      sequence: index + 1,
      productOrService: line.chargeItemCodeableConcept ?? {},
      quantity: { value: getExtension(line, "quantity")?.valuePositiveInt },
      ...(unitPrice && { unitPrice }),
      ...(net && { net }),
      ...(extension.length > 0 && { extension }),
    };
  });
