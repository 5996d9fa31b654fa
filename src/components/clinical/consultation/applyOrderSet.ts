import type { FhirResource, PlanDefinition } from "fhir/r4";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { expandPlanDefinition } from "#/fhir/orderSets";

/** Creates the orders from a copy: they take their stored ids in it, and the next patient needs them anew. */
export const applyOrderSet = (
  orderSet: PlanDefinition,
  consultation: ConsultationEncounter | undefined,
  onAdd?: (item: FhirResource) => Promise<string | undefined | null> | undefined,
) =>
  expandPlanDefinition(
    JSON.parse(JSON.stringify(orderSet)),
    consultation,
    onAdd && (async (item) => (await onAdd(item)) ?? undefined),
  );
