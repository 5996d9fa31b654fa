import { useTranslation } from "react-i18next";
import { type ClaimExchange, exchangeBadge } from "#/components/billing/claims/claimExchange";
import { Badge, type BadgeProps } from "#/components/foundation/Badge";

interface ExchangeBadgeProps extends Pick<BadgeProps, "containerStyle"> {
  id: string;
  exchange?: ClaimExchange;
}

/** How far a claim has come with its insurer, and whether the answer is late. */
export function ExchangeBadge({ exchange, ...badge }: ExchangeBadgeProps) {
  const { t } = useTranslation();
  if (!exchange) return null;
  const { color, labelKey } = exchangeBadge(exchange.status);
  return exchange.overdue ? (
    <Badge
      {...badge}
      type="bulk"
      status="error"
      value={`${t(labelKey)} · ${t("feature_claim.clearing.overdue_short")}`}
    />
  ) : (
    <Badge {...badge} type="bulk" status={color} value={t(labelKey)} />
  );
}
