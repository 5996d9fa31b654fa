import type { Claim } from "fhir/r4";
import type { ListedClaim } from "./claimAmounts";
import { type ExchangeStatus, exchangeOf } from "./claimExchange";

const WITHDRAWN: readonly Claim["status"][] = ["cancelled", "entered-in-error"];
const SETTLED: readonly ExchangeStatus[] = ["paid", "rejected", "preauth-refused"];

/** Nothing more is to come of the claim. Its own status stays "active" when the insurer has settled it. */
export function isClosedClaim(claim: ListedClaim): boolean {
  const standing = exchangeOf(claim)?.status;
  return WITHDRAWN.includes(claim.status) || (!!standing && SETTLED.includes(standing));
}
