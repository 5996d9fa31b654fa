import type { MedicationDispense, MedicationRequest } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { medicineOf, prescribedQuantity, prescriptionsOf } from "#/fhir/medicines";
import { amountOrZero, exactAmount, sumOf } from "#/fhir/money";
import { wholeNumber } from "#/fhir/numbers";
import { isForbidden } from "#/fhir/orderWorkflow";
import { createReference, getReferenceString } from "#/fhir/references";
import { type DispenseItem, dispenseEntries, itemsOf } from "./dispenseItems";

/** What may still be handed out of each prescription, by reference. The dispense being edited doesn't count. */
export function remainingQuantities(
  request: MedicationRequest | undefined,
  dispenses: readonly MedicationDispense[] = [],
  edited?: MedicationDispense,
): Map<string, number> {
  const used = dispenses
    .filter(({ id }) => !edited || id !== edited.id)
    .flatMap(itemsOf)
    .map(dispenseEntries);
  const remaining = (prescription: MedicationRequest) => {
    const key = getReferenceString(prescription);
    const prescribed = prescribedQuantity(prescription);
    // Without an amount the prescription sets no limit.
    if (!key || prescribed === undefined) return [];
    const handedOut = sumOf(used, (item) => (item.prescription === key ? (item.quantity ?? 0) : 0));
    return [[key, Math.max(0, prescribed - handedOut)] as const];
  };
  return new Map(request && prescriptionsOf(request).flatMap(remaining));
}

/** The items of a dispense or, for a new one, one for each medicine that is prescribed. */
export function itemsToEdit(dispense?: MedicationDispense, request?: MedicationRequest): DispenseItem[] {
  if (dispense) return itemsOf(dispense);
  const prescribed = request ? prescriptionsOf(request).filter((each) => !isForbidden(each)) : [];
  return prescribed.map((prescription) => ({
    url: "item",
    extension: [
      { url: "prescription", valueReference: createReference(prescription) },
      { url: "quantity", valuePositiveInt: wholeNumber(prescribedQuantity(prescription)) },
      { url: "code", valueCodeableConcept: medicineOf(prescription) },
      { url: "price" },
      { url: "selected", valueBoolean: true },
    ],
  }));
}

export const selectedItems = (items: readonly DispenseItem[]) =>
  items.filter((item) => dispenseEntries(item).selected);

export const dispenseTotal = (items: readonly DispenseItem[]): number =>
  sumOf(selectedItems(items).map(dispenseEntries), ({ price, quantity }) =>
    exactAmount(amountOrZero(price) * amountOrZero(quantity)),
  );

export const isComplete = (items: readonly DispenseItem[]): boolean =>
  selectedItems(items)
    .map(dispenseEntries)
    .every(({ price, quantity }) => !!price && !!quantity);

export const exceedsPrescription = (
  items: readonly DispenseItem[],
  remaining: ReadonlyMap<string, number>,
): boolean =>
  selectedItems(items)
    .map(dispenseEntries)
    .some(
      ({ prescription = "", quantity = 0 }) =>
        quantity > (remaining.get(prescription) ?? Number.POSITIVE_INFINITY),
    );

interface Dispensed {
  items: readonly DispenseItem[];
  /** As it is shown. */
  total: string;
  /** Of the user's role; one without a role isn't named. */
  performer?: string;
  /** The dispense that was edited. */
  stored?: MedicationDispense;
}

export function completedDispense({ items, total, performer, stored }: Dispensed): MedicationDispense {
  const now = new Date().toISOString();
  const selected = selectedItems(items);
  const entries = selected.map(dispenseEntries);
  const others = (stored?.extension ?? []).filter(({ url }) => url !== "total" && url !== "item");
  return {
    ...stored,
    resourceType: "MedicationDispense",
    status: "completed",
    authorizingPrescription: entries.flatMap(({ prescription }) =>
      prescription ? [{ reference: prescription }] : [],
    ),
    ...handedOutMedicine(entries[0], stored),
    whenPrepared: now,
    extension: [{ url: "total", valueString: total }, ...selected, ...others],
    ...(performer && { performer: [{ actor: { reference: performer } }] }),
    // Stands until the host has stored it.
    id: stored?.id ?? now,
  };
}

/** The fields that tell the medicine to whoever doesn't know our items, as they were stored where nothing changed. */
function handedOutMedicine(
  { code, quantity }: Partial<ReturnType<typeof dispenseEntries>> = {},
  stored?: MedicationDispense,
): Partial<MedicationDispense> {
  const isStored = stored && compareObjects(code, medicineOf(stored));
  return {
    ...(!isStored && { medicationCodeableConcept: code, medicationReference: undefined }),
    ...(stored?.quantity && { quantity: { ...stored.quantity, value: quantity } }),
  };
}
