import type { InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { exactAmount, moneyValue } from "#/fhir/money";
import { lineQuantity } from "./lineTotals";

const firstAmount = (line: InvoiceLineItem, type: InvoiceLineItemPriceComponent["type"]) =>
  line.priceComponent?.find((component) => component.type === type)?.amount;

/** The price of all units. */
const lineTotal = (price: Money | undefined, quantity: number): Money | undefined =>
  price?.value === undefined ? price : { ...price, value: exactAmount(price.value * quantity) };

/** What a line costs, and how that is shared out. */
export function lineMoney(line: InvoiceLineItem) {
  const total = lineTotal(firstAmount(line, "base"), lineQuantity(line));
  const deductible = firstAmount(line, "deduction");
  const nonDeductible: Money = { ...total, value: exactAmount(moneyValue(total) - moneyValue(deductible)) };
  return { total, deductible, nonDeductible };
}
