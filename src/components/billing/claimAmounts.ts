/*
 * Works out the figures and names that claim cards show, accepting a claim that isn't there yet.
 */
import type { Claim, Reference } from "fhir/r4";

/** A claim as the server gives it, with what it adds to the record. */
export type ListedClaim = Claim & {
  insurer?: Reference & { resource?: { name?: string } };
  exchange?: { response?: { totalBenefit?: number } };
};

export function claimAmounts(claim?: ListedClaim): { total?: number; adjudicated?: number } {
  return { total: claimTotal(claim), adjudicated: claim?.exchange?.response?.totalBenefit };
}

function claimTotal(claim?: ListedClaim): number | undefined {
  // A stated total wins, even 0. Otherwise the known item nets are added, so 40 and 60 give 100;
  // with none the total stays undefined.
  if (claim?.total?.value !== undefined) return claim.total.value;
  const nets = claim?.item?.map(({ net }) => net?.value).filter((value) => typeof value === "number");
  return nets?.length ? nets.reduce((sum, value) => sum + value, 0) : undefined;
}

/**
 * Falls back to the first item that names a currency.
 */
export const claimCurrency = (claim?: ListedClaim): string =>
  claim?.total?.currency ?? claim?.item?.find(({ net }) => net?.currency)?.net?.currency ?? "XAF";

export const insurerTitle = (claim?: ListedClaim): string | undefined =>
  claim?.insurer?.resource?.name || claim?.insurer?.display || undefined;
