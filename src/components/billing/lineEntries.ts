import type { CodeableConcept, InvoiceLineItem, Money } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { moneyValue } from "#/fhir/money";
import { type InvoiceLineTypeCode, invoiceLineTypes } from "./invoiceLineTypes";
import { basePrice, lineQuantity, withTaxesTimes } from "./lineTotals";

/** What a facility edits of a line. */
export interface LineEntries {
  concept?: CodeableConcept;
  quantity?: number;
  /** Of one unit. */
  price?: Money;
}

export const lineEntries = (line: InvoiceLineItem): LineEntries => ({
  concept: line.chargeItemCodeableConcept,
  quantity: getExtension(line, "quantity")?.valueInteger,
  price: basePrice(line),
});

/** The line with what differs. A new price does away with the taxes and deductions of the old one. */
export function withLineEntries(line: InvoiceLineItem, entries: LineEntries): InvoiceLineItem {
  const stored = lineEntries(line);
  const { concept, quantity, price } = entries;
  return {
    ...line,
    ...(!compareObjects(concept, stored.concept) && { chargeItemCodeableConcept: concept }),
    ...(quantity !== stored.quantity && {
      extension: withExtension(line.extension, { url: "quantity", valueInteger: quantity }),
      // Taxes are stated for all units of a line.
      ...(line.priceComponent && {
        priceComponent: withTaxesTimes(line.priceComponent, (quantity || 1) / lineQuantity(line)),
      }),
    }),
    ...(!compareObjects(price, stored.price) && {
      priceComponent: [{ type: "base", amount: { ...price, value: moneyValue(price) } }],
    }),
  };
}

const isLineType = (code: string): code is InvoiceLineTypeCode => Object.hasOwn(invoiceLineTypes, code);

export function lineTypeOf(line: InvoiceLineItem): InvoiceLineTypeCode | undefined {
  const code = codeableConceptCode(getExtension(line, "type")?.valueCodeableConcept);
  return isLineType(code) ? code : undefined;
}

/** Entered by hand, for something that none of the billed records stands for. */
export const isManualLine = (line: InvoiceLineItem): boolean =>
  getExtension(line, "manual")?.valueBoolean === true;

const TYPES_OF_RECORDS: Record<string, readonly InvoiceLineTypeCode[]> = {
  Encounter: ["1"],
  MedicationDispense: ["2"],
  ServiceRequest: ["3", "4"],
  VisionPrescription: ["5"],
};

/** The types of the lines that can bill these records. */
export const lineTypesFor = (references: readonly string[]): InvoiceLineTypeCode[] =>
  Object.entries(TYPES_OF_RECORDS).flatMap(([resourceType, types]) =>
    references.some((reference) => reference.startsWith(`${resourceType}/`)) ? types : [],
  );

/** A line of which only the type is known yet. */
export const newLine = (type: InvoiceLineTypeCode): InvoiceLineItem => ({
  extension: [
    { url: "quantity", valueInteger: 1 },
    {
      url: "type",
      valueCodeableConcept: { coding: [{ code: type, display: invoiceLineTypes[type].display }] },
    },
  ],
});
