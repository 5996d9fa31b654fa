/*
 * Sorts an agreement's priced items by kind, and translates between such an item and the three
 * flat entries that a form edits. priceEntries reads the entries out of an item and
 * withPriceEntries merges them back, comparing with the stored ones to tell what changed. Both
 * depend on PricedBy, which decides whether the entity is a reference or a code.
 */
import type { Contract, ContractTermAssetValuedItem } from "fhir/r4";
import {
  codeableConceptCode,
  codeableConceptDisplay,
  displayCodeableConcept,
  type OptionsMap,
} from "#/fhir/display";
import { withoutAbsent } from "#/fhir/withoutAbsent";

export type ValuedItem = ContractTermAssetValuedItem;
export const PRICE_KINDS = ["healthcareServices", "medications", "optics", "others"] as const;
export type PriceKind = (typeof PRICE_KINDS)[number];

/**
 * The slash belongs to the match: without it, "MedicationKnowledge/3" would count as a medication.
 */
const REFERENCED: readonly [start: string, kind: PriceKind][] = [
  ["HealthcareService/", "healthcareServices"],
  ["Medication/", "medications"],
  ["VisionPrescription/", "optics"],
];

/**
 * Items priced by a code have no reference and fall to "others", as do references of another type.
 */
const kindOf = ({ entityReference }: ValuedItem): PriceKind =>
  REFERENCED.find(([start]) => entityReference?.reference?.startsWith(start))?.[1] ?? "others";

/** An agreement's price list by what it prices. */
export function pricesByKind({ term = [] }: Contract): Record<PriceKind, ValuedItem[]> {
  const prices: Record<PriceKind, ValuedItem[]> = {
    healthcareServices: [],
    medications: [],
    optics: [],
    others: [],
  };
  // Missing terms, assets or items count as empty lists, and the order of the agreement is kept.
  const items = term.flatMap(({ asset = [] }) => asset.flatMap(({ valuedItem = [] }) => valuedItem));
  for (const item of items) prices[kindOf(item)].push(item);
  return prices;
}

/** The coded things that a list already prices. */
export const codedEntities = (items: readonly ValuedItem[]): OptionsMap =>
  Object.fromEntries(
    items.flatMap(({ entityCodeableConcept: concept }) => {
      // Concepts without a code are left out; if a code occurs twice, the later display wins.
      const code = codeableConceptCode(concept);
      return code ? [[code, codeableConceptDisplay(concept)]] : [];
    }),
  );

export interface PricedBy {
  /** What is priced is named by a reference, otherwise by a code. */
  reference: boolean;
  options: OptionsMap;
}

/**
 * A missing entity reads as an empty string, a missing price or factor as undefined.
 */
export const priceEntries = (item: ValuedItem, { reference }: Pick<PricedBy, "reference">) => ({
  entity:
    (reference ? item.entityReference?.reference : codeableConceptCode(item.entityCodeableConcept)) ?? "",
  price: item.unitPrice?.value,
  factor: item.factor,
});

type PriceEntries = ReturnType<typeof priceEntries>;

export function pricedEntity(entity: string, { reference, options }: PricedBy): ValuedItem {
  const label = displayCodeableConcept(entity, options);
  const display = label ? { display: label } : {};
  return reference
    ? { entityReference: { reference: entity, ...display } }
    : { entityCodeableConcept: { coding: [{ code: entity, ...display }] } };
}

/** The item with what was changed; an emptied entry is taken out. */
export function withPriceEntries(item: ValuedItem, entries: PriceEntries, by: PricedBy): ValuedItem {
  const stored = priceEntries(item, by);
  const { entityReference, entityCodeableConcept, unitPrice, factor, ...rest } = item;
  // An unchanged entity keeps its original objects, with any details that pricedEntity wouldn't
  // rebuild.
  const isSameEntity = entries.entity === stored.entity;
  // Only the side that `by` names is replaced. An empty entity spreads nothing, which drops that
  // side.
  const other = by.reference ? { entityCodeableConcept } : { entityReference };
  const entity = isSameEntity
    ? { entityReference, entityCodeableConcept }
    : { ...other, ...(entries.entity && pricedEntity(entries.entity, by)) };
  // A changed price keeps the rest of unitPrice: 10 XAF edited to 12 gives value 12 and still XAF.
  return withoutAbsent({
    ...rest,
    ...entity,
    unitPrice:
      entries.price === stored.price ? unitPrice : withoutAbsent({ ...unitPrice, value: entries.price }),
    factor: entries.factor,
  });
}
