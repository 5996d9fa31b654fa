import type { CodeableConcept, Invoice, InvoiceLineItem } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { requestCategory } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { medicineOf } from "#/fhir/medicines";
import { exactAmount, sumOf } from "#/fhir/money";
import { type InvoiceLineTypeCode, invoiceLineTypes } from "./invoiceLineTypes";
import { type BillableReference, billedReferences } from "./invoiceReferences";
import { isManualLine, lineEntries } from "./lineEntries";
import { lineQuantity } from "./lineTotals";

/** A record that an invoice bills, with its content where the server sent it along. */
interface BilledRecord {
  reference: string;
  resource?: BillableReference;
}

export const billedRecords = (invoice?: Invoice): BilledRecord[] =>
  (billedReferences(invoice) as Resolved<BillableReference>[]).flatMap(({ reference, resource }) =>
    reference ? [{ reference, resource }] : [],
  );

interface Services {
  type: InvoiceLineTypeCode;
  /** One for each line; nothing where the record doesn't say what it was. */
  concepts: readonly (CodeableConcept | undefined)[];
}

function servicesOf(resource: BillableReference): Services {
  switch (resource.resourceType) {
    case "Encounter":
      return { type: "1", concepts: resource.type ?? [] };
    case "MedicationDispense":
      return { type: "2", concepts: [medicineOf(resource)] };
    case "ServiceRequest":
      return {
        type: requestCategory(resource) === SERVICE_REQUEST.IMAGING_STUDY ? "4" : "3",
        concepts: [resource.code],
      };
    case "VisionPrescription":
      return { type: "5", concepts: [resource.lensSpecification?.[0]?.product] };
  }
}

/** Records whose content is missing; of a consultation not even the number of services is known then. */
const UNKNOWN: Record<string, Services> = {
  MedicationDispense: { type: "2", concepts: [undefined] },
  ServiceRequest: { type: "3", concepts: [undefined] },
  VisionPrescription: { type: "5", concepts: [undefined] },
};

function linesOf({ reference, resource }: BilledRecord): InvoiceLineItem[] {
  const services = resource ? servicesOf(resource) : UNKNOWN[reference.split("/")[0]];
  if (!services) return [];
  const { type, concepts } = services;
  const { display } = invoiceLineTypes[type];
  return concepts.map((concept) => ({
    ...(concept && { chargeItemCodeableConcept: concept }),
    priceComponent: [{ type: "base" }],
    extension: [
      { url: "quantity" },
      { url: "type", valueCodeableConcept: { coding: [{ code: type, display }], text: display } },
    ],
  }));
}

/** The invoice's lines; before there are any, one without a price for each service that it bills. */
export const linesToEdit = (invoice: Invoice): InvoiceLineItem[] =>
  invoice.lineItem?.length ? invoice.lineItem : billedRecords(invoice).flatMap(linesOf);

/** What is asked for each billed record: lines stand in the order of the records. Nothing where no price is known. */
export function billedAmounts(invoice: Invoice): (number | undefined)[] {
  const lines = (invoice.lineItem ?? []).filter((line) => !isManualLine(line));
  return billedRecords(invoice).map((record) => {
    const priced = lines.splice(0, linesOf(record).length).flatMap((line) => {
      const value = lineEntries(line).price?.value;
      return value === undefined ? [] : [exactAmount(value * lineQuantity(line))];
    });
    return priced.length > 0 ? sumOf(priced, (amount) => amount) : undefined;
  });
}
