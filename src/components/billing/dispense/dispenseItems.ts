/*
 * Reads and writes the medicines of a dispense, each kept as an extension with the url "item"
 * whose nested extensions hold the single values. itemsOf finds or builds the items,
 * dispenseEntries turns one into a plain object, and withDispenseEntries puts changes back into a
 * new item.
 */
import type { CodeableConcept, Extension, MedicationDispense } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { medicineOf } from "#/fhir/medicines";
import { wholeNumber } from "#/fhir/numbers";

/** One medicine of a dispense, which keeps them as extensions. */
export type DispenseItem = Extension;

/** What is read and edited of it. */
interface DispenseEntries {
  /** "MedicationRequest/<id>" */
  prescription?: string;
  quantity?: number;
  code?: CodeableConcept;
  /** Of one unit. */
  price?: number;
  selected: boolean;
}

/**
 * Other extensions, such as the total, are left out. A missing dispense gives an empty list.
 */
export const dispenseItems = (dispense?: Pick<MedicationDispense, "extension">): DispenseItem[] =>
  (dispense?.extension ?? []).filter(({ url }) => url === "item");

/** The items, or the one medicine that a dispense names in the standard's own fields. */
export function itemsOf(dispense: MedicationDispense): DispenseItem[] {
  const items = dispenseItems(dispense);
  const code = medicineOf(dispense);
  if (items.length > 0 || !code) return items;
  // Just the first prescription is taken, since the standard's fields name a single medicine.
  const [valueReference] = dispense.authorizingPrescription ?? [];
  return [
    {
      url: "item",
      extension: [
        ...(valueReference ? [{ url: "prescription", valueReference }] : []),
        { url: "quantity", valuePositiveInt: wholeNumber(dispense.quantity?.value) },
        { url: "code", valueCodeableConcept: code },
        { url: "price" },
        { url: "selected", valueBoolean: true },
      ],
    },
  ];
}

/**
 * An item that doesn't say whether it is selected counts as selected.
 */
export const dispenseEntries = (item: DispenseItem): DispenseEntries => ({
  prescription: getExtension(item, "prescription")?.valueReference?.reference,
  quantity: getExtension(item, "quantity")?.valuePositiveInt,
  code: getExtension(item, "code")?.valueCodeableConcept,
  price: getExtension(item, "price")?.valueDecimal,
  selected: getExtension(item, "selected")?.valueBoolean ?? true,
});

/** The item with what was changed of it. */
export const withDispenseEntries = (
  item: DispenseItem,
  changes: Partial<Omit<DispenseEntries, "prescription">>,
): DispenseItem => {
  // Asks for the key and not for its value: `{ price: undefined }` still writes a price entry, so
  // a field can be emptied, while a key that is left out touches nothing.
  const written: Extension[] = [
    ...("quantity" in changes ? [{ url: "quantity", valuePositiveInt: changes.quantity }] : []),
    ...("code" in changes ? [{ url: "code", valueCodeableConcept: changes.code }] : []),
    ...("price" in changes ? [{ url: "price", valueDecimal: changes.price }] : []),
    ...("selected" in changes ? [{ url: "selected", valueBoolean: changes.selected }] : []),
  ];
  // Starts from the item's own extensions, so the prescription and whatever isn't written here are
  // carried over.
  return { ...item, extension: written.reduce<Extension[]>(withExtension, item.extension ?? []) };
};

/** Such as "Paracetamol (2), Quinine (1)". */
export const dispensedText = (dispense?: Pick<MedicationDispense, "extension">): string =>
  dispenseItems(dispense)
    .map(dispenseEntries)
    .map(({ code, quantity }) => `${codeableConceptDisplay(code)} (${quantity ?? 0})`)
    .join(", ");
