import type { MedicationDispense } from "fhir/r4";
import type { ListStore } from "#/components/billing/dispense/ListStore";
import { MedicationDispenseAdd } from "#/components/billing/dispense/MedicationDispenseAdd";
import {
  VisionDispenseAdd,
  type VisionDispenseAddProps,
} from "#/components/billing/dispense/VisionDispenseAdd";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import type { Dispense } from "./dispenses";

interface DispenseEditorProps {
  treatment: TreatmentOrder;
  /** All that was handed out for the treatment. */
  dispenses: Dispense[];
  setDispenses: ListStore<Dispense>;
  /** The one being edited; absent for a new one. */
  dispense?: Dispense;
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Records what is handed out for a treatment. All dispenses of one are of the kind that belongs to it. */
export function DispenseEditor({
  treatment,
  dispenses,
  setDispenses,
  dispense,
  ...dialog
}: DispenseEditorProps) {
  if (treatment.resourceType === "VisionPrescription")
    return (
      <VisionDispenseAdd
        {...dialog}
        request={treatment}
        item={dispense as VisionDispenseAddProps["item"]}
        setData={setDispenses as unknown as VisionDispenseAddProps["setData"]}
      />
    );
  return (
    <MedicationDispenseAdd
      {...dialog}
      request={treatment}
      item={dispense as MedicationDispense | undefined}
      existingDispenses={dispenses as MedicationDispense[]}
      setData={setDispenses as unknown as ListStore<MedicationDispense>}
    />
  );
}
