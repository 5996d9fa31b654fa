/*
 * Translates between an invoice and the flat entries that the optician's form edits. visionEntries
 * reads an invoice into entries, and visionDispense writes them back over the stored one. Lines
 * are matched by their "ref" extension, and dispensedLines merges the entered ones with those
 * stored. Taxes are adjusted only in that merge, by comparing with the stored price, so the stored
 * dispense has to be passed along when one is edited.
 */
import type { CodeableConcept, Invoice, InvoiceLineItem, Money, VisionPrescription } from "fhir/r4";
import { z } from "zod";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { createReference } from "#/fhir/references";
import { invoiceLineItem } from "../invoiceLineSchemas";
import { netTotal, withTaxesTimes } from "../lineTotals";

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
  /** In which all prices are told. */
  currency: Money["currency"];
}

/**
 * Prices may be missing, but one that is given must be a real number, so NaN fails.
 */
const visionEntriesSchema = z.object({
  frameActive: z.boolean().optional(),
  frameReference: z.string().optional(),
  framePrice: z.number().optional(),
  productActive: z.boolean().optional(),
  productType: z.string().optional(),
  productPrice: z.number().optional(),
  treatments: z.array(invoiceLineItem),
});

/** What stands in a part that is off doesn't count. */
export const isValidDispense = ({ framePrice, productPrice, ...entries }: VisionEntries) =>
  visionEntriesSchema.safeParse({
    ...entries,
    ...(entries.frameActive && { framePrice }),
    ...(entries.productActive && { productPrice }),
  }).success;

/** What a line stands for: "frame", "product" or "treatment-<place>". */
const lineRef = (line: InvoiceLineItem) => getExtension(line, "ref")?.valueId ?? "";

const isTreatment = (line: InvoiceLineItem) => lineRef(line).startsWith("treatment-");

const lineOf = (ref: string, dispense?: Invoice) => dispense?.lineItem?.find((line) => lineRef(line) === ref);

/**
 * Falls back to the first component where none is marked as the base, and to undefined where there
 * are none.
 */
const priceOf = ({ priceComponent = [] }: InvoiceLineItem) =>
  priceComponent.find(({ type }) => type === "base") ?? priceComponent[0];

export const linePrice = (line?: InvoiceLineItem) => line && priceOf(line)?.amount?.value;

/** The line at another price; what else is known of it stays. */
export function withLinePrice(
  line: InvoiceLineItem,
  value: number | undefined,
  currency: Money["currency"],
): InvoiceLineItem {
  const before = priceOf(line);
  // The order of the spreads matters: a currency that the line already has wins over the given
  // one, while the value is always replaced, even by undefined.
  const base = { ...before, type: "base" as const, amount: { currency, ...before?.amount, value } };
  // Compares by identity, so exactly the component that was replaced is left out. The base comes
  // first afterwards.
  const others = (line.priceComponent ?? []).filter((component) => component !== before);
  return { ...line, priceComponent: [base, ...others] };
}

/** The taxes follow the price, from the stored one to the one that is typed in the end. */
function withItsTaxes(line: InvoiceLineItem, stored?: InvoiceLineItem): InvoiceLineItem {
  // An emptied price counts as 0.
  const [price = 0, before] = [linePrice(line), linePrice(stored)];
  // From 40 to 20 the factor is 0.5, so a tax of 8 becomes 4. A stored price of 0 or none gives no
  // ratio to divide by, and the taxes stay as they are.
  return before && price !== before
    ? { ...line, priceComponent: withTaxesTimes(line.priceComponent ?? [], price / before) }
    : line;
}

/**
 * A new dispense starts with both parts on, a stored one with those it has a line for. The
 * currency is the first that a line's price names, then that of the total.
 */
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
    treatments: (dispense?.lineItem ?? []).filter(isTreatment),
    currency:
      dispense?.lineItem?.map((line) => priceOf(line)?.amount?.currency).find(Boolean) ??
      dispense?.totalNet?.currency ??
      "XAF",
  };
}

const withRef = (line: InvoiceLineItem, ref: string): InvoiceLineItem => ({
  ...line,
  extension: withExtension(line.extension, { url: "ref", valueId: ref }),
});

/** The stored line with another description or price; the same one where neither has changed. */
function pricedLine(
  ref: string,
  concept: CodeableConcept,
  { value = 0, currency }: Money,
  stored?: InvoiceLineItem,
): InvoiceLineItem {
  // Only the codes are compared, so another display text alone doesn't count as a change.
  const isSameThing = codeableConceptCode(stored?.chargeItemCodeableConcept) === codeableConceptCode(concept);
  // Replaces the description but keeps the line's other fields, such as its id.
  const line = stored && isSameThing ? stored : { ...stored, chargeItemCodeableConcept: concept };
  // A missing price was set to 0 above, so it equals a stored 0. The stored line is passed on as
  // well, because its old price is what the taxes are scaled from.
  return stored && linePrice(stored) === value
    ? line
    : withRef(withItsTaxes(withLinePrice(line, value, currency), stored), ref);
}

/** Stored in these words, whatever language the optician reads. */
const PRODUCTS: Record<string, string | undefined> = { lens: "Lens", contact: "Contact" };

/** Lines that the form doesn't know stay where they are. */
function dispensedLines(entries: VisionEntries, stored?: VisionDispenseInvoice): InvoiceLineItem[] {
  const { frameActive, frameReference, framePrice, productActive, productType, productPrice } = entries;
  const { treatments, currency } = entries;
  const frame = { coding: [{ code: frameReference, display: frameReference }] };
  const display = PRODUCTS[productType];
  const product = { coding: [{ code: productType, ...(display && { display }) }] };
  const price = (value?: number) => ({ value, currency });
  // A treatment's stored line is looked up by its old ref before the ref is renumbered. If
  // "treatment-0" was removed, the former "treatment-1" is still scaled from its own stored price
  // and only then becomes "treatment-0".
  const entered = [
    ...(frameActive ? [pricedLine("frame", frame, price(framePrice), lineOf("frame", stored))] : []),
    ...(productActive
      ? [pricedLine("product", product, price(productPrice), lineOf("product", stored))]
      : []),
    ...treatments.map((line, place) =>
      withRef(withItsTaxes(line, lineOf(lineRef(line), stored)), `treatment-${place}`),
    ),
  ];
  const isEntered = (line: InvoiceLineItem) =>
    ["frame", "product"].includes(lineRef(line)) || isTreatment(line);
  const sameIn = (lines: readonly InvoiceLineItem[] = [], line: InvoiceLineItem) =>
    lines.find((other) => lineRef(other) === lineRef(line));
  // Stored lines keep their order: a known one is replaced by its entered version, or dropped if
  // there is none. Entered lines with a new ref follow at the end.
  return [
    ...(stored?.lineItem ?? []).flatMap((line) => (isEntered(line) ? (sameIn(entered, line) ?? []) : [line])),
    ...entered.filter((line) => !sameIn(stored?.lineItem, line)),
  ];
}

/**
 * Sums the merged lines and not just the entries, so lines that the form doesn't show count too.
 */
export const visionTotal = (entries: VisionEntries, stored?: VisionDispenseInvoice): Money => ({
  currency: entries.currency,
  value: netTotal(dispensedLines(entries, stored)).value,
});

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
  // A stored dispense keeps its own date, subject, status and id.
  const begun: VisionDispenseInvoice = stored ?? {
    status: "draft",
    resourceType: "Invoice",
    date: now,
    subject: request.patient,
    extension: [{ url: "ref", valueReference: createReference(request) }],
    // Stands until the host has stored it.
    id: now,
  };
  // Lines, total and participant are written at each save. Without a performer the participant has
  // an empty actor.
  return {
    ...begun,
    lineItem: dispensedLines(entries, stored),
    totalNet: visionTotal(entries, stored),
    participant: [{ actor: performer ? { reference: performer } : {} }],
  };
}
