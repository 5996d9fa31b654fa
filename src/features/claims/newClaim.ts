import type { Claim, ClaimItem, Coverage, Invoice, InvoiceLineItem, Money, Reference } from "fhir/r4";
import { claimNotes } from "#/components/billing/claims/claimLines";
import { lineShares } from "#/components/billing/lineMoney";
import { basePrice, lineAmount, lineQuantity } from "#/components/billing/lineTotals";
import { dayKey } from "#/fhir/dates";
import { getExtension } from "#/fhir/extensions";

const unitPriceOf = (line: InvoiceLineItem): Money | undefined =>
  basePrice(line) ?? getExtension(line, "price")?.valueMoney;

/** An invoice's lines as a claim asks for them. */
const claimItemsOf = (invoice?: Invoice): ClaimItem[] =>
  (invoice?.lineItem ?? []).map((line, index) => {
    const unitPrice = unitPriceOf(line);
    const extension = claimNotes(line);
    return {
      productOrService: line.chargeItemCodeableConcept ?? {},
      sequence: index + 1,
      quantity: { value: lineQuantity(line) },
      ...(unitPrice && { unitPrice }),
      // Price and quantity leave the taxes out, and the items have to add up to the claim's total.
      ...(lineAmount(line, "tax") !== 0 && { net: lineShares(line).total }),
      ...(extension.length > 0 && { extension }),
    };
  });

/** What is the same for all claims between facilities and insurers. */
export const ORDINARY = {
  priority: { coding: [{ code: "routine" }] },
  type: {
    coding: [{ system: "http://terminology.hl7.org/CodeSystem/claim-type", code: "institutional" }],
  },
} satisfies Partial<Claim>;

interface ClaimSource {
  patientId: string;
  invoice: Invoice;
  coverage: Coverage;
  use: Claim["use"];
  /** Number of the agreement to cover the care; only claims for care that was given have one. */
  preAuthRef?: string;
  /** The facility. */
  provider?: Reference;
}

/** Asks the insurer of the coverage to pay an invoice, which travels inside the claim. */
export function newClaim({ patientId, invoice, coverage, use, preAuthRef, provider }: ClaimSource): Claim {
  const insurer = coverage.payor?.[0]?.reference;
  const number = use === "claim" ? preAuthRef?.trim() : "";
  return {
    resourceType: "Claim",
    created: dayKey(),
    insurance: [
      {
        sequence: 1,
        focal: true,
        coverage: { reference: `Coverage/${coverage.id}` },
        ...(number && { preAuthRef: [number] }),
      },
    ],
    ...ORDINARY,
    patient: { reference: `Patient/${patientId}` },
    provider: provider ?? {},
    status: "active",
    use,
    ...(invoice.totalNet && { total: invoice.totalNet }),
    ...(insurer && { insurer: { reference: insurer } }),
    item: claimItemsOf(invoice),
    contained: [invoice],
  };
}

/** The records of one patient, of those that are filed by patient. */
export const patientOptions = <Item>(
  map: Readonly<Record<string, Readonly<Record<string, Item>>>> | undefined,
  patientId: string,
): Readonly<Record<string, Item>> => (map && Object.hasOwn(map, patientId) ? map[patientId] : {});
