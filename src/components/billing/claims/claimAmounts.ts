import type { Claim, ClaimItem, Money, Reference } from "fhir/r4";
import { amountOrZero, exactAmount, moneyValue, sumOf, sumsByCurrency } from "#/fhir/money";
import type { ClaimExchange } from "./claimExchange";

/** A claim as the server gives it, with what it adds to the record. */
export type ListedClaim = Claim & {
  insurer?: Reference & { resource?: { name?: string } };
  exchange?: ClaimExchange;
};

export function claimAmounts(claim?: ListedClaim): { total?: number; adjudicated?: number } {
  return { total: claimTotal(claim), adjudicated: claim?.exchange?.response?.totalBenefit };
}

const pricesOf = (claim?: Claim): Money[] =>
  (claim?.item ?? []).flatMap(({ net, unitPrice }) => net ?? unitPrice ?? []);

/** Nothing where the claim names no amount at all, or items in several currencies, which can't be added. */
function claimTotal(claim?: Claim): number | undefined {
  if (claim?.total?.value !== undefined) return claim.total.value;
  const prices = pricesOf(claim);
  const isPriced = prices.some(({ value }) => value !== undefined);
  return isPriced && sumsByCurrency(prices).length === 1 ? claimedTotal(claim) : undefined;
}

function claimedAmount({ net, unitPrice, quantity }: ClaimItem): number {
  return net?.value ?? exactAmount(moneyValue(unitPrice) * amountOrZero(quantity?.value ?? 1));
}

export const claimedItems = (claim?: Claim) =>
  (claim?.item ?? []).map((item) => ({ sequence: item.sequence, claimed: claimedAmount(item) }));

export const claimedTotal = (claim?: Claim): number =>
  claim?.total?.value ?? sumOf(claimedItems(claim), ({ claimed }) => claimed);

export const claimCurrency = (claim?: Claim): string =>
  [claim?.total, ...pricesOf(claim)].find((price) => price?.currency)?.currency ?? "XAF";

/** What the claim asks for, the same wherever it is listed. */
export function claimMoney(claim?: Claim): Money | undefined {
  const value = claimTotal(claim);
  return value === undefined ? undefined : { value, currency: claimCurrency(claim) };
}

export const insurerTitle = (claim?: ListedClaim): string | undefined =>
  claim?.insurer?.resource?.name || claim?.insurer?.display || undefined;
