import type { Claim, ClaimItem, InvoiceLineItem } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { claimedItems } from "./claimAmounts";

/** A claim's items as the lines of an invoice. A line's base price is what is claimed for all its units. */
export function claimLines(claim?: Claim): InvoiceLineItem[] {
  const claimed = claimedItems(claim);
  return (claim?.item ?? []).map(({ productOrService, sequence, quantity, unitPrice, net }, index) => {
    const price = net ?? unitPrice;
    return {
      chargeItemCodeableConcept: productOrService,
      sequence,
      extension: [
        ...(quantity ? [{ url: "quantity", valuePositiveInt: quantity.value }] : []),
        ...(unitPrice ? [{ url: "price", valueMoney: unitPrice }] : []),
      ],
      ...(price && {
        priceComponent: [{ type: "base", amount: { ...price, value: claimed[index].claimed } }],
      }),
    };
  });
}

/** The way back, also for lines that were entered by hand. */
export const claimItems = (lines: readonly InvoiceLineItem[]): ClaimItem[] =>
  lines.map((line, index) => {
    const net = line.priceComponent?.find(({ type }) => type === "base")?.amount;
    const unitPrice = getExtension(line, "price")?.valueMoney;
    return {
      sequence: index + 1,
      productOrService: line.chargeItemCodeableConcept ?? {},
      quantity: { value: getExtension(line, "quantity")?.valuePositiveInt },
      ...(unitPrice && { unitPrice }),
      ...(net && { net }),
    };
  });
