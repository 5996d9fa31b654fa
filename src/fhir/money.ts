import type { Money } from "fhir/r4";
import { formatNumber } from "./numbers";
import { joinPresent } from "./tidyText";

/** Finer than any currency's smallest unit, coarser than what adding binary fractions leaves behind. */
const DECIMALS = 6;

/** The amount without the tail of binary arithmetic: 0.1 + 0.2 is 0.3. */
export const exactAmount = (amount: number) => Number(amount.toFixed(DECIMALS));

/** An amount that is missing, or no number, is worth nothing. */
export const amountOrZero = (amount?: number): number => (Number.isFinite(amount) && amount) || 0;

export const moneyValue = (money?: Money): number => amountOrZero(money?.value);

export const sumOf = <Item>(items: readonly Item[] | undefined, amountOf: (item: Item) => number): number =>
  exactAmount((items ?? []).reduce((sum, item) => sum + amountOf(item), 0));

/** One sum for each currency, since those can't be added. What names none is in the given one, or the first. */
export function sumsByCurrency(
  amounts: readonly Money[],
  currency = amounts.find((money) => money.currency)?.currency,
): Money[] {
  const currencies = new Set(amounts.map((money) => money.currency ?? currency));
  const sums = [...currencies].map((each) => ({
    value: sumOf(amounts, (money) => ((money.currency ?? currency) === each ? moneyValue(money) : 0)),
    ...(each && { currency: each }),
  }));
  const asked = sums.filter(({ value }) => value !== 0);
  return asked.length > 0 ? asked : [{ value: 0, ...(currency && { currency }) }];
}

const WITHOUT_DECIMALS = new Set(
  "BIF CLP DJF GNF ISK JPY KMF KRW PYG RWF UGX UYI VND VUV XAF XOF XPF".split(" "),
);

export const hasDecimals = (currency: string) => !WITHOUT_DECIMALS.has(currency);

/** The amount and the currency. */
export function formatMoney(money?: Money): string {
  if (!money) return "";
  return joinPresent([formatNumber(money.value), money.currency || "XAF"], " ");
}
