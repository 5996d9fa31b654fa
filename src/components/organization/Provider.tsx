/*
 * Shows an organization as a party card with its identifier, a fixed type label, its name and,
 * where known, its address. A missing identifier is shown as a dash.
 */
import type { Organization } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Typography } from "#/components/foundation/Typography";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

/** A healthcare provider with which an insurer can make an agreement. */
export function Provider({ item, value: _value, ...card }: ResourceCardProps<Organization>) {
  // The value prop is taken out above so that it doesn't reach PartyCard with the rest.
  const { t } = useTranslation();
  // Read as ready-made text from an extension, not from the organization's own address list.
  const address = getExtension(item, "address")?.valueString;
  return (
    <PartyCard
      {...card}
      id={card.id ?? "ui-contractgeneralinfo-provider"}
      code={{ id: `${item?.id}-subscribercode`, text: resourceIdentifier(item) || "—" }}
      kind={{ id: `${item?.id}-subscribertype`, text: t("provider_type") }}
      picture="hospital"
      name={item?.name}
    >
      {address ? <Typography>{address}</Typography> : null}
    </PartyCard>
  );
}
