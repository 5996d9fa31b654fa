/** Chosen values by the row property that they are compared with. */
export type ChosenValues = Readonly<Record<string, readonly string[]>>;

const propertyOf = (row: object, property: string): unknown => (row as Record<string, unknown>)[property];

/** The rows that match one of the chosen values in every column with a choice. */
export function filterRows<Row extends object>(rows: readonly Row[], chosen: ChosenValues): readonly Row[] {
  const filters = Object.entries(chosen).filter(([, values]) => values.length > 0);
  if (filters.length === 0) return rows;
  return rows.filter((row) =>
    filters.every(([property, values]) => {
      const value = propertyOf(row, property);
      return Array.isArray(value)
        ? value.some((element) => values.includes(String(element)))
        : values.includes(String(value ?? ""));
    }),
  );
}

const collator = new Intl.Collator();

function compare(a: unknown, b: unknown) {
  if (typeof a === "string" && typeof b === "string") return collator.compare(a, b);
  return typeof a === "number" && typeof b === "number" ? a - b : 0;
}

/** The rows by a property, descending with a leading "-". Equal rows keep their order either way. */
export function sortRows<Row extends object>(rows: readonly Row[], sort?: string): readonly Row[] {
  if (!sort) return rows;
  const isDescending = sort.startsWith("-");
  const property = isDescending ? sort.slice(1) : sort;
  const sign = isDescending ? -1 : 1;
  return rows
    .map((row) => {
      const value = propertyOf(row, property);
      return { row, value: typeof value === "string" ? value.toLowerCase() : value };
    })
    .sort((a, b) => sign * compare(a.value, b.value))
    .map(({ row }) => row);
}
