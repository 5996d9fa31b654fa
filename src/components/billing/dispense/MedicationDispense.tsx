/*
 * Shows a pharmacy's dispense as a card, both for a stored record and as the header of the editor.
 * The texts come from the dispense itself, and the caller's card props can replace them. With
 * actions given, a row of buttons closes the card, and the same item decides there between
 * deleting and cancelling.
 */
import type * as Fhir from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { medicineOf } from "#/fhir/medicines";
import { DispenseActionRow, type DispenseActions } from "./DispenseActionRow";
import { dispensedText } from "./dispenseItems";

type MedicationDispenseProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & {
    /** Absent while a new one is being made. */
    item?: Fhir.MedicationDispense;
    /** Shown until the dispense has one of its own. */
    total?: string;
    actions?: DispenseActions<Fhir.MedicationDispense>;
  };

/** The medicines that a pharmacy handed out, and what they cost. */
export function MedicationDispense({
  item,
  total,
  actions,
  value: _value,
  ...card
}: MedicationDispenseProps) {
  const agoText = useLocalized(timeFromNow);
  const itemsText = useLocalized(dispensedText);
  const labelOf = useLocalized(codeableConceptDisplay);
  // Only a missing stored total gives way to the one passed in; an empty stored text is kept, and
  // the line is then left out.
  const shownTotal = getExtension(item, "total")?.valueString ?? total;

  // The card props are spread after date and title so that the caller's win. Even an explicit
  // undefined counts: the editor passes date that way to show none. The unused value prop was
  // taken out beforehand, so it doesn't reach ItemCard with the rest.
  return (
    <ItemCard
      icon="medication-request"
      date={agoText(item?.whenPrepared)}
      title={itemsText(item) || labelOf(medicineOf(item))}
      {...card}
    >
      {shownTotal && (
        <Typography family="SEMIBOLD" size="lg" align="right">
          {shownTotal}
        </Typography>
      )}
      {actions && <DispenseActionRow id="ui-medicationdispense" item={item} actions={actions} />}
    </ItemCard>
  );
}
