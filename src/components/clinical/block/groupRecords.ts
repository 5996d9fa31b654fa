import type { CodeableConcept } from "fhir/r4";
import { readDate } from "#/fhir/dates";
import type { OptionsMap } from "#/fhir/display";
import { conceptKey, type conceptLabel } from "#/fhir/pickedCodings";
import type { Grouping, ItemGroup } from "./ClinicalKind";

/** Of records that don't say what they are about. They have a card all the same. */
const UNNAMED = "unnamed";

export const keysOf = <Item>({ conceptsOf, keyOf = conceptKey }: Grouping<Item>, item: Item) =>
  conceptsOf(item).map((concept) => keyOf(concept) || UNNAMED);

/**
 * The records by code. The language's own order of a record's keys is the order of the cards: whole numbers by
 * value, then the other codes as they first appear.
 */
export function groupRecords<Item>(
  list: readonly Item[],
  grouping: Grouping<Item>,
  options: OptionsMap,
  labelOf: typeof conceptLabel,
): ItemGroup<Item>[] {
  const { conceptsOf, keyOf = conceptKey, dateOf } = grouping;
  const groups: Record<string, { concepts: (CodeableConcept | undefined)[]; items: Item[] }> = {};
  for (const item of list) {
    for (const concept of conceptsOf(item)) {
      const key = keyOf(concept) || UNNAMED;
      if (!Object.hasOwn(groups, key)) groups[key] = { concepts: [], items: [] };
      groups[key].concepts.push(concept);
      groups[key].items.push(item);
    }
  }
  return Object.entries(groups).map(([key, { concepts, items }], position) => ({
    key,
    position,
    label: [...new Set(concepts.map((concept) => labelOf(options, concept)))].join(", "),
    items,
    latest: latestOf(items, dateOf),
  }));
}

type DateOf<Item> = (item: Item) => string | undefined;

const timeOf = <Item>(item: Item, dateOf?: DateOf<Item>) => readDate(dateOf?.(item) ?? "")?.valueOf() ?? 0;

/** Of two records of the same moment the first one counts, and one without a date is older than any other. */
const latestOf = <Item>(items: readonly Item[], dateOf?: DateOf<Item>) =>
  items.reduce((latest, item) => (timeOf(item, dateOf) > timeOf(latest, dateOf) ? item : latest));

/** Newest first. What was added since the list was opened stays at its end, beside the picker. */
export function newestFirst<Item>(items: readonly Item[], openedAt: number, dateOf?: DateOf<Item>): Item[] {
  const place = (item: Item) => {
    const time = timeOf(item, dateOf);
    return time > openedAt ? -1 : time;
  };
  return [...items].sort((a, b) => place(b) - place(a));
}
