/*
 * Prices invoice lines and stores them in an invoice together with their total. withLines copies
 * the invoice with the new lines and leaves the sum to netTotal, which takes the first price
 * component of each line times its lineQuantity. Neither the invoice nor the lines passed in are
 * altered.
 */
import type { Invoice, InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { getExtension } from "#/fhir/helpers";
import { exactAmount, moneyValue, sumOf } from "#/fhir/money";

type Lines = readonly InvoiceLineItem[];
type ComponentType = InvoiceLineItemPriceComponent["type"];

/** Units billed. None stated, and 0, stand for one. */
export const lineQuantity = (line: InvoiceLineItem): number =>
  getExtension(line, "quantity")?.valueInteger || 1;

export const lineAmount = (line: InvoiceLineItem, type: ComponentType): number =>
  sumOf(line.priceComponent, (component) => (component.type === type ? moneyValue(component.amount) : 0));

/** What the lines cost together, as an invoice stores it beside them. */
export function netTotal(lines: Lines): Money {
  const priceOf = (line?: InvoiceLineItem) => line?.priceComponent?.[0]?.amount;
  const value = sumOf(lines, (line) => exactAmount(moneyValue(priceOf(line)) * lineQuantity(line)));
  const currency = priceOf(lines[0])?.currency;
  // Without a currency on the first line the key is left out, not set to undefined.
  return { value, ...(currency && { currency }) };
}

export const withLines = (invoice: Invoice, lines: Lines): Invoice => ({
  ...invoice,
  lineItem: [...lines],
  totalNet: netTotal(lines),
});
