/*
 * Draws a contract as a card about its holder, or hands over to the compact policy card when the
 * subscriber isn't wanted. The holder's name, number and address are read from the contract's
 * subject reference and its extension, so no separate subscriber record is needed.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ActiveBadge } from "#/components/cards/ActiveBadge";
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { ItemCardProps } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { getExtension } from "#/fhir/extensions";
import { CompactPolicy } from "./CompactPolicy";

type SubscriberProps = ResourceCardProps<Contract> &
  Pick<ItemCardProps, "borderless"> & {
    /** Off, the card tells about the policy itself. */
    showSubscriber?: boolean;
    /**
     * Off, the active badge is left out. The compact card isn't given this setting.
     */
    withStatus?: boolean;
  };

/** A policy, seen from the one who holds it. */
export function Subscriber({ showSubscriber = true, withStatus = true, ...props }: SubscriberProps) {
  const { t } = useTranslation();
  // The translation hook stands above this return because hooks must run in the same order at each
  // render, whichever card is drawn.
  if (!showSubscriber) return <CompactPolicy {...props} />;

  const { item, value: _value, ...card } = props;
  // A contract may name several subjects; only the first one is shown.
  const subject = item?.subject?.[0];
  const address = getExtension(subject, "address")?.valueString;
  return (
    <PartyCard
      {...card}
      code={{ id: `${item?.id}-subscribercode`, text: subject?.identifier?.value || "—" }}
      kind={{
        id: `${item?.id}-subscribertype`,
        text: t("feature_policy.enrollment_request_list.subscriber_type"),
      }}
      status={
        withStatus && (
          <ActiveBadge id={`${item?.id}-status`} isActive={getExtension(item, "active")?.valueBoolean} />
        )
      }
      name={subject?.display}
    >
      {address ? <Typography numberOfLines={1}>{address}</Typography> : null}
    </PartyCard>
  );
}
