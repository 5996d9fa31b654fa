import type { MedicationDispense, MedicationRequest } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { amountOrZero, exactAmount, sumOf } from "#/fhir/money";
import { createReference, getReferenceString } from "#/fhir/references";
import { type DispenseItem, dispenseEntries, dispenseItems } from "./dispenseItems";

/** A prescription may hold one more for each further medicine. */
const prescriptionsOf = (request: MedicationRequest): MedicationRequest[] => [
  request,
  ...(request.contained ?? []).filter((resource) => resource.resourceType === "MedicationRequest"),
];

const prescribedQuantity = (prescription: MedicationRequest) =>
  getExtension(prescription, "quantity")?.valuePositiveInt ?? 0;

/** What may still be handed out of each prescription, by reference. The dispense being edited doesn't count. */
export function remainingQuantities(
  request: MedicationRequest | undefined,
  dispenses: readonly MedicationDispense[] = [],
  edited?: MedicationDispense,
): Map<string, number> {
  const used = dispenses
    .filter(({ id }) => !edited || id !== edited.id)
    .flatMap(dispenseItems)
    .map(dispenseEntries);
  const remaining = (prescription: MedicationRequest) => {
    const key = getReferenceString(prescription);
    const handedOut = sumOf(used, (item) => (item.prescription === key ? (item.quantity ?? 0) : 0));
    return [key, Math.max(0, prescribedQuantity(prescription) - handedOut)] as const;
  };
  return new Map(
    request &&
      prescriptionsOf(request)
        .filter(({ id }) => id)
        .map(remaining),
  );
}

/** The items of a dispense or, for a new one, one for each medicine that is prescribed. */
export function itemsToEdit(dispense?: MedicationDispense, request?: MedicationRequest): DispenseItem[] {
  if (dispense) return dispenseItems(dispense);
  return (request ? prescriptionsOf(request) : []).map((prescription) => ({
    url: "item",
    extension: [
      { url: "prescription", valueReference: createReference(prescription) },
      { url: "quantity", valuePositiveInt: prescribedQuantity(prescription) },
      { url: "code", valueCodeableConcept: prescription.medicationCodeableConcept },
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
    medicationCodeableConcept: entries[0]?.code,
    whenPrepared: now,
    extension: [{ url: "total", valueString: total }, ...selected, ...others],
    ...(performer && { performer: [{ actor: { reference: performer } }] }),
    // Stands until the host has stored it.
    id: stored?.id ?? now,
  };
}
