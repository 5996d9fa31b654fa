import { useState } from "react";
import { compareArrays } from "#/fhir/compare";
import { getTreatmentStatus, type TreatmentOrder } from "#/fhir/orderWorkflow";
import type { SaveOrder } from "../orders/orderActions";
import { type Dispense, dispensesOf, withDispenses } from "./dispenses";

/**
 * What was handed out for a treatment. Each change is stored with it; one that can't be stays on the screen until
 * there is another version of the treatment.
 */
export function useDispenses(treatment: TreatmentOrder, save?: SaveOrder<TreatmentOrder>) {
  const [edited, setEdited] = useState<{ of: TreatmentOrder; dispenses: Dispense[] }>();
  const stored = dispensesOf(treatment);
  const dispenses = edited?.of === treatment ? edited.dispenses : stored;

  function change(update: (dispenses: Dispense[]) => Dispense[]) {
    const changed = update(dispenses);
    setEdited({ of: treatment, dispenses: changed });
    if (getTreatmentStatus(treatment) === "completed" || compareArrays(changed, stored)) return;
    save?.(withDispenses(treatment, changed));
  }

  return [dispenses, change] as const;
}
