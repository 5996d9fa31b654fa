/*
 * Builds a claim's timeline by gathering its submission, medical opinions and payments into one
 * list, then dropping the undated, sorting and turning dates into text. The texts are translated
 * during the call, in the language set at that moment.
 */
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { claimCurrency } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { opinionKey } from "#/components/billing/claims/medicalReview";
import { momentText } from "#/components/cards/recordTexts";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import type { Activity } from "../ActivityTimeline";

/**
 * Keeps the raw date under another name, because the displayed text could not be relied on for
 * sorting.
 */
type DatedActivity = Omit<Activity, "date"> & { at?: string };

/** What is known to have happened to a claim, the latest first. */
export function claimActivities(claim: ListedClaim): Activity[] {
  // A claim without an exchange falls back to an empty object and still gets its submission.
  const { medicalReview, payments = [] } = exchangeOf(claim) ?? {};
  const currency = claimCurrency(claim);
  const activities: DatedActivity[] = [
    {
      at: claim.created,
      color: "primary",
      text: i18n.t("feature_claim.patient_reimbursement_claim_detail.events.submitted"),
    },
    ...(medicalReview?.opinions ?? []).map(({ date, opinion }) => ({
      at: date,
      color: "secondary" as const,
      text: i18n.t("feature_claim.patient_reimbursement_claim_detail.events.opinion", {
        opinion: i18n.t(opinionKey(opinion)),
      }),
    })),
    ...payments.map(({ date, amount }) => ({
      at: date,
      color: "success" as const,
      text: i18n.t("feature_claim.patient_reimbursement_claim_detail.events.payment", {
        amount: formatMoney({ value: amount, currency }),
      }),
    })),
  ];
  // Undated entries go first, since Date.parse of an empty string is NaN and would upset the
  // order. A payment of 2025-04-01 minus an opinion of 2025-03-05 is positive, so the payment
  // comes first. Equal dates keep the order above.
  return activities
    .filter(({ at }) => at)
    .sort((a, b) => Date.parse(b.at ?? "") - Date.parse(a.at ?? ""))
    .map(({ at, ...activity }) => ({ ...activity, date: momentText(at) }));
}
