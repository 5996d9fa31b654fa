/**
 * Builds a descending comparator for ISO date texts; undated items go last.
 */
export const newestFirst =
  <Item>(date: (item: Item) => string | undefined) =>
  (one: Item, other: Item) =>
    (date(other) ?? "").localeCompare(date(one) ?? "");
