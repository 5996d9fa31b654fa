/** The table rows of a list's records, and the way back from a row to its record. */
export function tableRows<Item extends object>(items: readonly Item[], project?: (item: Item) => object) {
  const sources = new WeakMap<object, Item>();
  const rows = items.map((item): object => {
    const row = project ? { ...item, ...project(item) } : item;
    sources.set(row, item);
    return row;
  });
  return { rows, sourceOf: (row: object) => sources.get(row) };
}
