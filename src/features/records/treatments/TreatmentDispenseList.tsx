/*
 * Lists dispenses as cards with a detail view, for medicines and glasses alike.
 * `MasterDetailWrapper` receives one card component for the whole list, one detail component, and
 * `shownTexts` as the texts to search. The two card wrappers narrow the shared `Dispense` type to
 * what their cards expect.
 */
import type { Invoice, MedicationDispense as MedicationDispenseRecord } from "fhir/r4";
import { dispensedText } from "#/components/billing/dispense/dispenseItems";
import { MedicationDispense } from "#/components/billing/dispense/MedicationDispense";
import { VisionDispense } from "#/components/billing/dispense/VisionDispense";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { generateDText } from "#/fhir/lensText";
import { medicineOf } from "#/fhir/medicines";
import { formatMoney } from "#/fhir/money";
import { type Dispense, prescriptionOf } from "./dispenses";
import { TreatmentDispenseDetail } from "./TreatmentDispenseDetail";

/**
 * The kind of card is decided by the first entry, so a mixed list would give some entries the
 * wrong card. An empty list falls to `VisionCard`.
 */
interface TreatmentDispenseListProps {
  /** All of one kind. */
  data?: readonly Dispense[];
  /**
   * Governs `onAdd` alone; `onDetail` is passed on either way.
   */
  editable?: boolean;
  onAdd?: () => void;
  onDetail?: (dispense: Dispense) => void;
}

/**
 * A medicine is found by its name, the time since it was prepared and its total; glasses by their
 * lens values, date and net total.
 */
const shownTexts = (dispense: Dispense) =>
  dispense.resourceType === "MedicationDispense"
    ? [
        dispensedText(dispense) || codeableConceptDisplay(medicineOf(dispense)),
        timeFromNow(dispense.whenPrepared),
        getExtension(dispense, "total")?.valueString,
      ]
    : [
        ...generateDText(prescriptionOf(dispense).sent?.lensSpecification),
        formatDate(dispense.date, "LLL"),
        formatMoney(dispense.totalNet),
      ];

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
    searchedTexts={useLocalized(shownTexts)}
    onAdd={editable ? onAdd : undefined}
    onDetail={onDetail}
  />
);

const DispenseDetail = ({ item }: { item: Dispense }) => <TreatmentDispenseDetail dispense={item} />;

const MedicationCard = ({ item, ...card }: ResourceCardProps<Dispense>) => (
  <MedicationDispense {...card} item={item as MedicationDispenseRecord} />
);

/**
 * The cast admits an undefined item, and the code below copes with it.
 */
function VisionCard({ item, ...card }: ResourceCardProps<Dispense>) {
  const dispense = item as Invoice | undefined;
  // `sent` is the prescription embedded in the invoice's reference, if there is one.
  const { id = "", sent } = dispense ? prescriptionOf(dispense) : {};
  // The hook must run on every render, so the store is consulted even when `sent` is there and
  // takes precedence.
  const kept = useValue(resource$.VisionPrescription.resource[id]);
  return <VisionDispense {...card} item={dispense} request={sent ?? kept} />;
}
