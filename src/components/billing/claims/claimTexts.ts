/*
 * Collects the texts shown for a claim into one flat list: identifier, patient, insurer, type,
 * date, status and amounts. Entries can be undefined, so callers must allow for gaps.
 */
import { referredName } from "#/components/cards/recordTexts";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { claimAmounts, claimCurrency, insurerTitle, type ListedClaim } from "./claimAmounts";
import { claimTypeText } from "./claimTypeText";

/** What the user sees of a claim. */
export function claimTexts(claim: ListedClaim) {
  // Each known amount is listed formatted and as plain digits; 0 counts as known, and only
  // undefined is left out.
  const { total, adjudicated } = claimAmounts(claim);
  const currency = claimCurrency(claim);
  return [
    resourceIdentifier(claim),
    referredName(claim.patient),
    insurerTitle(claim),
    claimTypeText(claim),
    formatDate(claim.created, "LL"),
    claim.status && i18n.t(claim.status),
    ...[total, adjudicated].flatMap((value) =>
      value === undefined ? [] : [formatMoney({ value, currency }), String(value)],
    ),
  ];
}
