import { i18n } from "#/i18n/i18n";
import { type ClaimExchange, exchangeBadge } from "./claimExchange";

/** How far a claim has come with its insurer, and whether the answer is late. */
export const exchangeText = ({ status, overdue }: ClaimExchange) =>
  [i18n.t(exchangeBadge(status).labelKey), overdue && i18n.t("feature_claim.clearing.overdue_short")]
    .filter(Boolean)
    .join(" · ");
