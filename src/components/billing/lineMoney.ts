import type { InvoiceLineItem, Money } from "fhir/r4";
import { exactAmount, moneyValue } from "#/fhir/money";
import { basePrice, lineAmount, lineCost, lineQuantity } from "./lineTotals";

/** All that is taken off the line; nothing where it has no deduction. */
export function lineDeduction(line: InvoiceLineItem): Money | undefined {
  const first = line.priceComponent?.find(({ type }) => type === "deduction")?.amount;
  return first && { ...first, value: lineAmount(line, "deduction") };
}

/** The price of all units. */
const lineTotal = (price: Money | undefined, quantity: number): Money | undefined =>
  price?.value === undefined ? price : { ...price, value: exactAmount(price.value * quantity) };

/** What a line costs before taxes, and how that is shared out. */
export function lineMoney(line: InvoiceLineItem) {
  const total = lineTotal(basePrice(line), lineQuantity(line));
  const deductible = lineDeduction(line);
  const nonDeductible: Money = { ...total, value: exactAmount(moneyValue(total) - moneyValue(deductible)) };
  return { total, deductible, nonDeductible };
}

/** The same with the line's taxes, as it counts in the invoice's total. */
export function lineShares(line: InvoiceLineItem) {
  const currency = line.priceComponent?.[0]?.amount?.currency;
  const money = (value: number): Money => ({ value: exactAmount(value), ...(currency && { currency }) });
  const deductible = lineAmount(line, "deduction");
  return {
    total: money(lineCost(line)),
    nonDeductible: money(lineCost(line) - deductible),
    deductible: deductible > 0 ? money(deductible) : undefined,
  };
}
