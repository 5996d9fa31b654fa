import type { Claim, ClaimItem, Extension, InvoiceLineItem } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { lineDeduction } from "../lineMoney";
import { basePrice } from "../lineTotals";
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

/** The items as an insurer corrected them. One that stays keeps the number by which its amount is approved. */
export function correctedItems(lines: readonly InvoiceLineItem[]): ClaimItem[] {
  let last = Math.max(0, ...lines.map(({ sequence = 0 }) => sequence));
  return claimItems(lines).map((item, index) => ({ ...item, sequence: lines[index].sequence ?? ++last }));
}

/** The claim as it is decided about. The facility's own stays what it is. */
export function withCorrections<Asked extends Claim>(claim: Asked, items?: ClaimItem[]): Asked {
  return items ? { ...claim, item: items, total: undefined } : claim;
}

/** The way back, also for lines that were entered by hand. */
export const claimItems = (lines: readonly InvoiceLineItem[]): ClaimItem[] =>
  lines.map((line, index) => {
    const net = basePrice(line);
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
