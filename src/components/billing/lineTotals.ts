import type { Invoice, InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { moneyValue, sumOf } from "#/fhir/money";

type Lines = readonly InvoiceLineItem[];
type ComponentType = InvoiceLineItemPriceComponent["type"];

/** Units billed. None stated, and 0, stand for one. */
export const lineQuantity = (line: InvoiceLineItem): number =>
  getExtension(line, "quantity")?.valueInteger || 1;

export const lineAmount = (line: InvoiceLineItem, type: ComponentType): number =>
  sumOf(line.priceComponent, (component) => (component.type === type ? moneyValue(component.amount) : 0));

/** All units with their taxes, which are stated for the whole line. */
export const lineCost = (line: InvoiceLineItem): number =>
  lineAmount(line, "base") * lineQuantity(line) + lineAmount(line, "tax");

/** What the lines cost together, as an invoice stores it beside them. */
export function netTotal(lines: Lines = []): Money {
  const currency = lines[0]?.priceComponent?.[0]?.amount?.currency;
  return { value: sumOf(lines, lineCost), ...(currency && { currency }) };
}

export const withLines = (invoice: Invoice, lines: Lines): Invoice => ({
  ...invoice,
  lineItem: [...lines],
  totalNet: netTotal(lines),
});
