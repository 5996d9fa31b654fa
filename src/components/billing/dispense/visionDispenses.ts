import type { CodeableConcept, Invoice, InvoiceLineItem, VisionPrescription } from "fhir/r4";
import { z } from "zod";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { amountOrZero, moneyValue, sumOf } from "#/fhir/money";
import { createReference } from "#/fhir/references";
import { invoiceLineItem } from "../invoiceLineSchemas";

/** An optician's dispense, which is kept as an invoice. */
export type VisionDispenseInvoice = Invoice;

export interface VisionEntries {
  frameActive: boolean;
  frameReference: string;
  framePrice?: number;
  productActive: boolean;
  /** "lens" or "contact" */
  productType: string;
  productPrice?: number;
  treatments: InvoiceLineItem[];
}

const visionEntriesSchema = z.object({
  frameActive: z.boolean().optional(),
  frameReference: z.string().optional(),
  framePrice: z.number().optional(),
  productActive: z.boolean().optional(),
  productType: z.string().optional(),
  productPrice: z.number().optional(),
  treatments: z.array(invoiceLineItem),
});

export const isValidDispense = (entries: VisionEntries) => visionEntriesSchema.safeParse(entries).success;

/** What a line stands for: "frame", "product" or "treatment-<place>". */
const lineRef = (line: InvoiceLineItem) => getExtension(line, "ref")?.valueId ?? "";

const lineOf = (ref: string, dispense?: Invoice) => dispense?.lineItem?.find((line) => lineRef(line) === ref);

export const linePrice = (line?: InvoiceLineItem) => line?.priceComponent?.[0]?.amount?.value;

export function visionEntries(dispense?: VisionDispenseInvoice): VisionEntries {
  const frame = lineOf("frame", dispense);
  const product = lineOf("product", dispense);
  return {
    frameActive: !dispense || !!frame,
    frameReference: codeableConceptCode(frame?.chargeItemCodeableConcept),
    framePrice: linePrice(frame) ?? 0,
    productActive: !dispense || !!product,
    productType: codeableConceptCode(product?.chargeItemCodeableConcept),
    productPrice: linePrice(product) ?? 0,
    treatments: (dispense?.lineItem ?? []).filter((line) => lineRef(line).startsWith("treatment-")),
  };
}

export const visionTotal = (
  entries: Pick<
    VisionEntries,
    "frameActive" | "framePrice" | "productActive" | "productPrice" | "treatments"
  >,
): number =>
  sumOf(
    [
      entries.frameActive ? entries.framePrice : 0,
      entries.productActive ? entries.productPrice : 0,
      ...entries.treatments.map((line) => moneyValue(line.priceComponent?.[0]?.amount)),
    ],
    amountOrZero,
  );

const withRef = (line: InvoiceLineItem, ref: string): InvoiceLineItem => ({
  ...line,
  extension: withExtension(line.extension, { url: "ref", valueId: ref }),
});

/** The stored line with another description or price; the same one where neither has changed. */
function pricedLine(ref: string, concept: CodeableConcept, value = 0, stored?: InvoiceLineItem) {
  const isSameThing = codeableConceptCode(stored?.chargeItemCodeableConcept) === codeableConceptCode(concept);
  if (stored && isSameThing && linePrice(stored) === value) return stored;
  return withRef(
    {
      ...stored,
      chargeItemCodeableConcept: concept,
      priceComponent: [{ type: "base", amount: { value, currency: "XAF" } }],
    },
    ref,
  );
}

/** Stored in these words, whatever language the optician reads. */
const PRODUCTS: Record<string, string | undefined> = { lens: "Lens", contact: "Contact" };

function dispensedLines(entries: VisionEntries, stored?: VisionDispenseInvoice): InvoiceLineItem[] {
  const { frameActive, frameReference, framePrice, productActive, productType, productPrice, treatments } =
    entries;
  const frame = { coding: [{ code: frameReference, display: frameReference }] };
  const display = PRODUCTS[productType];
  const product = { coding: [{ code: productType, ...(display && { display }) }] };
  return [
    ...(frameActive ? [pricedLine("frame", frame, framePrice, lineOf("frame", stored))] : []),
    ...(productActive ? [pricedLine("product", product, productPrice, lineOf("product", stored))] : []),
    ...treatments.map((line, place) => withRef(line, `treatment-${place}`)),
  ];
}

interface Dispensed {
  entries: VisionEntries;
  request: VisionPrescription;
  /** Of the user's role. */
  performer?: string;
  /** The dispense that was edited. */
  stored?: VisionDispenseInvoice;
}

export function visionDispense({ entries, request, performer, stored }: Dispensed): VisionDispenseInvoice {
  const now = new Date().toISOString();
  const begun: VisionDispenseInvoice = stored ?? {
    status: "draft",
    resourceType: "Invoice",
    date: now,
    subject: request.patient,
    extension: [{ url: "ref", valueReference: createReference(request) }],
    // Stands until the host has stored it.
    id: now,
  };
  return {
    ...begun,
    lineItem: dispensedLines(entries, stored),
    totalNet: { currency: "XAF", value: visionTotal(entries) },
    participant: [{ actor: performer ? { reference: performer } : {} }],
  };
}
