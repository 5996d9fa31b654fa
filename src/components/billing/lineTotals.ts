import type { Invoice, InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { exactAmount, moneyValue, sumOf, sumsByCurrency } from "#/fhir/money";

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

/** What makes up a line's cost: all units, and their taxes, which are stated for the whole line. */
export const lineCosts = (line: InvoiceLineItem): Money[] =>
  (line.priceComponent ?? []).flatMap(({ type, amount }) => {
    if (!amount || (type !== "base" && type !== "tax")) return [];
    return [{ ...amount, value: moneyValue(amount) * (type === "base" ? lineQuantity(line) : 1) }];
  });

export const lineCost = (line: InvoiceLineItem): number => sumOf(lineCosts(line), moneyValue);

/** What the lines cost together, as an invoice stores it beside them. */
export function netTotal(lines: Lines = []): Money {
  const currency = lines[0]?.priceComponent?.[0]?.amount?.currency;
  return { value: sumOf(lines, lineCost), ...(currency && { currency }) };
}

/** Lines in several currencies have no total that could be stored. */
export function withLines({ totalNet: _net, ...invoice }: Invoice, lines: Lines): Invoice {
  const lineItem = [...lines];
  if (sumsByCurrency(lines.flatMap(lineCosts)).length === 1)
    return { ...invoice, lineItem, totalNet: netTotal(lines) };
  const { totalGross: _gross, ...others } = invoice;
  return { ...others, lineItem };
}
