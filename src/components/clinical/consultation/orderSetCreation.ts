import type { FhirResource, PlanDefinition } from "fhir/r4";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { expandPlanDefinition } from "#/fhir/orderSets";

type AddOrder = (item: FhirResource) => Promise<string | undefined | null> | undefined;

/** Creates the orders of a set. Called again after a failure, it creates those that are still missing. */
export function orderSetCreation(
  orderSet: PlanDefinition,
  consultation: ConsultationEncounter | undefined,
  onAdd?: AddOrder,
) {
  const stored: (string | undefined)[] = [];

  async function store(item: FhirResource, onAdd: AddOrder) {
    const answer = onAdd(item);
    const id = (await answer) ?? undefined;
    // Only a host that stores nothing gives no promise.
    if (answer && !id) throw new Error(`${item.resourceType} not stored`);
    stored.push(id);
    return id;
  }

  return () => {
    const earlier = [...stored].values();
    // From a copy: the orders take their stored ids in it, and the next patient needs them anew.
    return expandPlanDefinition(
      JSON.parse(JSON.stringify(orderSet)),
      consultation,
      onAdd &&
        (async (item) => {
          const { done, value } = earlier.next();
          return done ? store(item, onAdd) : value;
        }),
    );
  };
}
