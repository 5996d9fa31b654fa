import type { DomainResource, FhirResource, PlanDefinition } from "fhir/r4";
import { useEffect } from "react";
import { settledAnswer } from "#/components/foundation/succeeds";
import { useLatest } from "#/components/foundation/useLatest";
import { type Entry, storedEntry } from "#/core/entry";
import { useValue } from "#/core/hooks/useValue";
import { withAdditionName } from "#/fhir/additionName";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { generateId } from "#/fhir/identifiers";
import { expandPlanDefinition, missingOrders } from "#/fhir/orderSets";
import { dropEntry, saveEntry, setEntry, useUnsavedWork } from "../block/unsavedWork";

/** The orders of a set that are still to be created. The user wants none to be left. */
interface Missing {
  orders: FhirResource[];
}

const NONE: Missing = { orders: [] };

export interface OrderHost {
  consultation?: ConsultationEncounter;
  /** Stores one order and answers its id. */
  onAdd?: (item: FhirResource) => Promise<string | undefined | null> | undefined;
  /** Where it is kept which orders are missing. */
  draftId?: string;
}

async function ordersOf(
  orderSet: PlanDefinition | undefined,
  consultation: ConsultationEncounter | undefined,
) {
  const orders: FhirResource[] = [];
  if (!orderSet) return orders;
  // From a copy: the orders take their ids in it, and the next patient needs them anew.
  await expandPlanDefinition(JSON.parse(JSON.stringify(orderSet)), consultation, async (order) => {
    orders.push(withAdditionName(order as DomainResource) as FhirResource);
    return generateId();
  });
  return orders;
}

/** Creates the orders of a set. Those that are missing are an unsaved entry, which outlasts the page. */
export function useOrderCreation({ draftId = "orders", ...host }: OrderHost) {
  const work = useUnsavedWork();
  const latest = useLatest(host);
  const key = `PlanDefinition/${draftId}`;
  const entry$ = work.entries[key];
  const entry = useValue(entry$) as Entry<Missing> | undefined;

  const isRunning = !!entry && entry.saves.length > 0;
  const orders = entry?.item.orders ?? [];
  const missing = missingOrders(orders, host.consultation);
  // One that was stored, though nobody heard the answer, isn't missing any more, also once the user has deleted it.
  useEffect(() => {
    if (entry && !isRunning && missing.length < orders.length)
      setEntry(work, key, { ...entry, item: { orders: missing } });
  });

  async function create(order: FhirResource) {
    const answer = latest.current.onAdd?.(order);
    // Only a host that stores nothing gives no promise.
    return !answer || !!(await answer);
  }

  function drop() {
    entry$.delete();
    dropEntry(work, key);
  }

  return {
    isRunning,
    isUnfinished: !isRunning && missing.length > 0,
    /** `note` stores what they come with. Answers whether it did. */
    async begin(orderSet: PlanDefinition | undefined, note: () => unknown) {
      const item: Missing = { orders: await ordersOf(orderSet, latest.current.consultation) };
      setEntry(work, key, { ...storedEntry(item), typed: { ...NONE } });
      return saveEntry(work, key, { from: item, to: item, fields: {}, send: () => settledAnswer(note) });
    },
    /** One after the other, up to the first that fails. Answers whether none is missing any more. */
    async complete(): Promise<boolean> {
      for (;;) {
        const from = (entry$.get()?.item ?? NONE) as Missing;
        const [order, ...orders] = from.orders;
        if (!order) {
          drop();
          return true;
        }
        const send = () => create(order);
        if (!(await saveEntry(work, key, { from, to: { orders }, fields: {}, send }))) return false;
      }
    },
    /** Unless they are being created. */
    giveUp: () => entry$.get()?.saves.length === 0 && drop(),
  };
}
