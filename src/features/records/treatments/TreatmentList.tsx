import { medicationsOf } from "#/components/orders/medicationsOf";
import { Treatment } from "#/components/orders/Treatment";
import { generateDText } from "#/fhir/lensText";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { type OrderKind, OrderList, type OrderListProps } from "../orders/OrderList";
import { FollowedTreatment } from "./FollowedTreatment";

const TREATMENTS: OrderKind<TreatmentOrder> = {
  id: "record-treatmentlist",
  CardComponent: Treatment,
  DetailComponent: ({ item, onSave, providers }) => (
    <FollowedTreatment treatment={item} setTreatment={onSave} providers={providers} />
  ),
  textOf: (treatment, t) =>
    treatment.resourceType === "VisionPrescription"
      ? generateDText(treatment.lensSpecification).join(" ")
      : medicationsOf(treatment, t),
};

export const TreatmentList = (list: OrderListProps<TreatmentOrder>) => (
  <OrderList {...list} kind={TREATMENTS} />
);
