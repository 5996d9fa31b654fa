/*
 * Plugs treatments into the shared `OrderList`, with the card, detail and text that suit both
 * medicines and lenses.
 */
import { Treatment } from "#/components/orders/Treatment";
import { generateDText } from "#/fhir/lensText";
import { medicationsOf } from "#/fhir/orderNames";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { type OrderKind, OrderList, type OrderListProps } from "../orders/OrderList";
import { FollowedTreatment } from "./FollowedTreatment";

const TREATMENTS: OrderKind<TreatmentOrder> = {
  id: "record-treatmentlist",
  CardComponent: Treatment,
  // Maps the list's general prop names to those of `FollowedTreatment`.
  DetailComponent: ({ item, onSave, providers }) => (
    <FollowedTreatment treatment={item} setTreatment={onSave} providers={providers} />
  ),
  // `generateDText` yields several pieces, joined with spaces into one string, as `medicationsOf`
  // already gives.
  textOf: (treatment) =>
    treatment.resourceType === "VisionPrescription"
      ? generateDText(treatment.lensSpecification).join(" ")
      : medicationsOf(treatment),
};

export const TreatmentList = (list: OrderListProps<TreatmentOrder>) => (
  <OrderList {...list} kind={TREATMENTS} />
);
