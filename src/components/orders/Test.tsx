/*
 * Draws a test as a card with its name, its age and an icon for laboratory or imaging. The
 * workflow comes in through `actions`: with them the card shows a status badge and, if a step is
 * due, the buttons for it. Without them it only informs, and has a badge just when the order is
 * out of force.
 */
import type { ServiceRequest } from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { requestCategory } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { examinationName } from "#/fhir/orderNames";
import { isOutOfForce } from "#/fhir/orderWorkflow";
import { OrderActions, WorkflowBadge } from "./OrderActions";
import { hasNextAction, type WorkflowActions } from "./workflowActions";

type TestProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & { item?: ServiceRequest; actions?: WorkflowActions };

/**
 * A missing test counts as not laboratory, so an empty card gets the radiology icon.
 */
const isLaboratory = (test?: ServiceRequest) =>
  !!test && requestCategory(test) === SERVICE_REQUEST.LAB_ANALYSIS;

/** A laboratory or imaging test, with its next step where the user may take one. */
export function Test({ item, value: _value, actions, ...card }: TestProps) {
  const agoText = useLocalized(timeFromNow);
  const nameOf = useLocalized(examinationName);
  // `card` is spread after the badge, date and icon, so a caller can replace those, but not the
  // title that follows. The preview is the same card without `actions`: it gets no buttons, and
  // therefore no preview of its own, which ends the recursion.
  return (
    <ItemCard
      addon={(actions || isOutOfForce(item)) && <WorkflowBadge order={item} />}
      date={agoText(item?.authoredOn)}
      icon={isLaboratory(item) ? "lab-analysis" : "radiology"}
      {...card}
      title={
        <Typography family="SEMIBOLD" numberOfLines={2}>
          {nameOf(item)}
        </Typography>
      }
    >
      {item && actions && hasNextAction(item, actions) ? (
        <OrderActions order={item} actions={actions} preview={<Test item={item} isPressable={false} />} />
      ) : null}
    </ItemCard>
  );
}
