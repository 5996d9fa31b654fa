/*
 * Offers date, amount and status orders for claim lists, each comparing upwards; `claimedTotal`
 * supplies the amounts, and missing dates or statuses get a fallback text.
 */
import type { Claim } from "fhir/r4";
import { claimedTotal } from "#/components/billing/claims/claimAmounts";
import type { ListSortOption } from "#/components/lists/filterRecords";

export const claimSortOptions = (): ListSortOption<Claim>[] => [
  {
    key: "date",
    label: "date",
    compare: (a, b) => (a.created ?? "").localeCompare(b.created ?? ""),
  },
  { key: "amount", label: "amount", compare: (a, b) => claimedTotal(a) - claimedTotal(b) },
  { key: "status", label: "status", compare: (a, b) => (a.status ?? "").localeCompare(b.status ?? "") },
];
