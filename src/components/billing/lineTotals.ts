import type { Invoice, InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { exactAmount, moneyValue, sumOf } from "#/fhir/money";

type Lines = readonly InvoiceLineItem[];
type ComponentType = InvoiceLineItemPriceComponent["type"];

/** Units billed. None stated, and 0, stand for one. */
export const lineQuantity = (line: InvoiceLineItem): number =>
  getExtension(line, "quantity")?.valueInteger || 1;

export const lineAmount = (line: InvoiceLineItem, type: ComponentType): number =>
  sumOf(line.priceComponent, (component) => (component.type === type ? moneyValue(component.amount) : 0));

/** What one unit costs. */
export const basePrice = (line?: InvoiceLineItem): Money | undefined =>
  line?.priceComponent?.find(({ type }) => type === "base")?.amount;

/** The taxes of a line that costs so many times as much. */
export const withTaxesTimes = (components: readonly InvoiceLineItemPriceComponent[], factor: number) =>
  components.map((component) =>
    component.type === "tax" && component.amount?.value !== undefined
      ? { ...component, amount: { ...component.amount, value: exactAmount(component.amount.value * factor) } }
      : component,
  );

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
