/*
 * Shows how a claim's exchange with the insurer stands, and renders nothing where there is no
 * exchange.
 */
import { type ClaimExchange, exchangeBadge } from "#/components/billing/claims/claimExchange";
import { Badge, type BadgeProps } from "#/components/foundation/Badge";
import { useLocalized } from "#/core/hooks/useLocalized";
import { exchangeText } from "./exchangeText";

interface ExchangeBadgeProps extends Pick<BadgeProps, "containerStyle"> {
  id: string;
  exchange?: ClaimExchange;
}

export function ExchangeBadge({ exchange, ...badge }: ExchangeBadgeProps) {
  const textOf = useLocalized(exchangeText);
  // Stays below the hook, which has to run on every render.
  if (!exchange) return null;
  // Being overdue outranks the colour of the status.
  const color = exchange.overdue ? "error" : exchangeBadge(exchange.status).color;
  return <Badge {...badge} type="bulk" status={color} value={textOf(exchange)} />;
}
