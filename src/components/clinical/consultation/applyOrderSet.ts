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
    onAdd &&
      (async (item) => {
        const answer = onAdd(item);
        const id = (await answer) ?? undefined;
        // Only a host that stores nothing gives no promise.
        if (answer && !id) throw new Error(`${item.resourceType} not stored`);
        return id;
      }),
  );
