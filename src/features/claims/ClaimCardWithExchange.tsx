import { Claim, type ClaimProps } from "#/components/billing/claims/Claim";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { ExchangeBadge } from "./ExchangeBadge";

/** A claim's card that also tells how far the claim has come with the insurer. */
export const ClaimCardWithExchange = (props: ClaimProps) => (
  <Claim
    {...props}
    exchangeBadge={
      <ExchangeBadge
        id={`featureclaim-claimlist-exchange-card-${props.item?.id}`}
        exchange={exchangeOf(props.item)}
      />
    }
  />
);
