/*
 * Shows a patient as a party card with number, name, state and addresses, and for a policy also
 * with the kind of beneficiary.
 */
import type { Patient } from "fhir/r4";
import { ActiveBadge } from "#/components/cards/ActiveBadge";
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { addressesOf, partyName } from "#/components/cards/recordTexts";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

type BeneficiaryProps = ResourceCardProps<Patient> & {
  /** Tells what kind of beneficiary of a policy the person is. */
  forPolicy?: boolean;
};

/**
 * `value` is taken out so that it doesn't reach the card with the remaining props.
 */
export function Beneficiary({ item, forPolicy = false, value: _value, ...card }: BeneficiaryProps) {
  const labelOf = useLocalized(codeableConceptDisplay);
  const addressText = useLocalized(addressesOf);
  // Elsewhere the extension is left unread, and the label is made from undefined.
  const type = forPolicy ? getExtension(item, "type")?.valueCodeableConcept : undefined;
  const addresses = addressText(item?.address);
  // The caller's props are spread first, so the number, kind, state and name set here win over
  // props of the same name. A record without a number shows a dash.
  return (
    <PartyCard
      {...card}
      code={{ id: `${card.id}-number`, text: resourceIdentifier(item) || "—" }}
      kind={{ id: `${card.id}-type`, text: labelOf(type) }}
      status={<ActiveBadge id={`${card.id}-status`} isActive={item?.active} />}
      name={partyName(item)}
    >
      {addresses ? <Typography>{addresses}</Typography> : null}
    </PartyCard>
  );
}
