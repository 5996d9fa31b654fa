import { Claim, type ClaimProps } from "#/components/billing/claims/Claim";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";

/** A claim's card that also tells how far the claim has come with the insurer. */
export function ClaimCardWithExchange(props: ClaimProps) {
  const exchange = exchangeOf(props.item);
  const id = `featureclaim-claimlist-exchange-card-${props.item?.id}`;
  return <Claim {...props} exchangeBadge={exchange && <ExchangeBadge id={id} exchange={exchange} />} />;
}
