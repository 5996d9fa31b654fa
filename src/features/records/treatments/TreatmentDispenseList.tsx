import type { Invoice, MedicationDispense as MedicationDispenseRecord } from "fhir/r4";
import { MedicationDispense } from "#/components/billing/dispense/MedicationDispense";
import { VisionDispense } from "#/components/billing/dispense/VisionDispense";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import { type Dispense, prescriptionOf } from "./dispenses";
import { TreatmentDispenseDetail } from "./TreatmentDispenseDetail";

interface TreatmentDispenseListProps {
  /** All of one kind. */
  data?: readonly Dispense[];
  editable?: boolean;
  onAdd?: () => void;
  onDetail?: (dispense: Dispense) => void;
}

/** What was handed out for a treatment. */
export const TreatmentDispenseList = ({
  data = [],
  editable = false,
  onAdd,
  onDetail,
}: TreatmentDispenseListProps) => (
  <MasterDetailWrapper
    id="record-treatmentdispenselist"
    data={data}
    CardComponent={data[0]?.resourceType === "MedicationDispense" ? MedicationCard : VisionCard}
    DetailComponent={DispenseDetail}
    onAdd={editable ? onAdd : undefined}
    onDetail={onDetail}
  />
);

const DispenseDetail = ({ item }: { item: Dispense }) => <TreatmentDispenseDetail dispense={item} />;

const MedicationCard = ({ item, ...card }: ResourceCardProps<Dispense>) => (
  <MedicationDispense {...card} item={item as MedicationDispenseRecord} />
);

function VisionCard({ item, ...card }: ResourceCardProps<Dispense>) {
  const dispense = item as Invoice | undefined;
  const { id = "", sent } = dispense ? prescriptionOf(dispense) : {};
  const kept = useValue(resource$.VisionPrescription.resource[id]);
  return <VisionDispense {...card} item={dispense} request={sent ?? kept} />;
}
