/*
 * Chooses the card for a treatment by its resource type: lenses go to VisionPrescription, and
 * anything else becomes a card titled with its medications. Badge and step buttons are worked out
 * once beforehand and handed to whichever card is drawn. As with tests, `actions` bring in the
 * steps, and a card without them shows a badge only when out of force.
 */
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { withUnits } from "#/components/foundation/lineBreaks";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { medicationsOf } from "#/fhir/orderNames";
import { isOutOfForce, type TreatmentOrder } from "#/fhir/orderWorkflow";
import { OrderActions, WorkflowBadge } from "./OrderActions";
import { VisionPrescription } from "./VisionPrescription";
import { hasNextAction, type WorkflowActions } from "./workflowActions";

type TreatmentProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & { item?: TreatmentOrder; actions?: WorkflowActions };

/** A prescription of drugs or of lenses, with its next step where the user may take one. */
export function Treatment({ item, value: _value, actions, ...card }: TreatmentProps) {
  // Both hooks must stay above the early return for lenses, or their order would change with the
  // type of item.
  const agoText = useLocalized(timeFromNow);
  const medicationsText = useLocalized(medicationsOf);
  const addon = (actions || isOutOfForce(item)) && <WorkflowBadge order={item} />;
  // The preview has no `actions` and so doesn't nest another. `cannotEnd` holds for a missing
  // `contained` as well as for an empty one; a single contained resource lifts it.
  const area =
    item && actions && hasNextAction(item, actions) ? (
      <OrderActions
        order={item}
        actions={actions}
        preview={<Treatment item={item} isPressable={false} />}
        cannotEnd={!item.contained?.length}
      />
    ) : null;

  if (item?.resourceType === "VisionPrescription")
    return (
      <VisionPrescription addon={addon} {...card} item={item}>
        {area}
      </VisionPrescription>
    );
  // `card` comes last here, so a caller's own title, date or badge wins.
  return (
    <ItemCard
      addon={addon}
      date={agoText(item?.authoredOn)}
      icon="medication-request"
      title={
        <Typography family="SEMIBOLD" numberOfLines={2}>
          {item && withUnits(medicationsText(item))}
        </Typography>
      }
      {...card}
    >
      {area}
    </ItemCard>
  );
}
