/*
 * Shows a member of an insurer's network as a party card with its number, name and state, and
 * below them one line with its type and address.
 */
import { ActiveBadge } from "#/components/cards/ActiveBadge";
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { addressesOf, type Party, partyName } from "#/components/cards/recordTexts";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

/** An office, agent, broker or provider through which an insurer runs and sells its policies. */
export function Network({ item, value: _value, ...card }: ResourceCardProps<Party>) {
  const labelOf = useLocalized(codeableConceptDisplay);
  const addressText = useLocalized(addressesOf);
  const type = labelOf(getExtension(item, "network-member-type")?.valueCodeableConcept);
  // Empty parts are dropped before joining, so the dot stands only between two texts. If both are
  // missing, the text is empty and the line isn't drawn.
  const details = [type, addressText(item?.address)].filter(Boolean).join(" • ");
  // What is set here follows the spread and so wins over the caller's props. The ids are built
  // from the record's id, not from the card's.
  return (
    <PartyCard
      {...card}
      code={{ id: `${item?.id}-membercode`, text: resourceIdentifier(item) }}
      status={<ActiveBadge id={`${item?.id}-status`} isActive={item?.active} />}
      name={partyName(item)}
    >
      {details ? (
        <Typography size="sm" family="ITALIC" numberOfLines={1}>
          {details}
        </Typography>
      ) : null}
    </PartyCard>
  );
}
