/*
 * Draws the holder of a policy as a party card with its identifier, its type and its addresses.
 * The type isn't a field of the record itself but is read from its "subscriber-type" extension.
 */
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { addressesOf, type Party, partyName } from "#/components/cards/recordTexts";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

/** The person or organization that holds a policy. */
export function PolicySubscriber({ item, value: _value, ...card }: ResourceCardProps<Party>) {
  const labelOf = useLocalized(codeableConceptDisplay);
  const addressText = useLocalized(addressesOf);
  // Empty text draws no element at all. Longer text is cut to a single line below, so what follows
  // a line break isn't seen.
  const addresses = addressText(item?.address, "\n");
  return (
    <PartyCard
      {...card}
      code={{ id: `${item?.id}-subscribercode`, text: resourceIdentifier(item) }}
      kind={{
        id: `${item?.id}-subscribertype`,
        text: labelOf(getExtension(item, "subscriber-type")?.valueCodeableConcept),
      }}
      name={partyName(item)}
    >
      {addresses ? <Typography numberOfLines={1}>{addresses}</Typography> : null}
    </PartyCard>
  );
}
