/*
 * Checks how an agreement's items are sorted into kinds, and that merging a row's entries into an
 * item leaves its other parts alone.
 */
import type { Contract } from "fhir/r4";
import { pricesByKind, type ValuedItem, withPriceEntries } from "./valuedItem";

const ref = (reference: string): ValuedItem => ({ entityReference: { reference } });

test("an agreement's prices are listed by what they price", () => {
  // The third one shares its first letters with a medication but has to end up among the others.
  const items = ["HealthcareService/1", "Medication/2", "MedicationKnowledge/3", "VisionPrescription/4"].map(
    ref,
  );
  const coded = { entityCodeableConcept: { coding: [{ code: "x" }] } };
  const agreement: Contract = {
    resourceType: "Contract",
    term: [
      { offer: {}, asset: [{ valuedItem: items }, {}] },
      { offer: {}, asset: [{ valuedItem: [coded] }] },
    ],
  };
  expect(pricesByKind(agreement)).toEqual({
    healthcareServices: [items[0]],
    medications: [items[1]],
    optics: [items[3]],
    others: [items[2], coded],
  });
});

test("a saved row changes in what was edited alone", () => {
  const by = { reference: true, options: { "Medication/2": "Quinine" } };
  const item: ValuedItem = {
    ...ref("Medication/1"),
    factor: 2,
    unitPrice: { value: 10, currency: "XAF" },
    linkId: ["a"],
  };
  // These equal what the item holds, so the merge must give back an equal item.
  const entries = { entity: "Medication/1", price: 10, factor: 2 };
  expect(withPriceEntries(item, entries, by)).toEqual(item);
  expect(withPriceEntries(item, { entity: "Medication/2", price: 12, factor: undefined }, by)).toEqual({
    entityReference: { reference: "Medication/2", display: "Quinine" },
    unitPrice: { value: 12, currency: "XAF" },
    linkId: ["a"],
  });
  // Asks for the key itself, because toEqual would also accept a key that is set to undefined.
  expect(withPriceEntries(item, { ...entries, entity: "" }, by)).not.toHaveProperty("entityReference");
});
