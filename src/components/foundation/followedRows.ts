import { compareObjects } from "#/fhir/compare";

export interface Row<Entry> {
  entry: Entry;
  /** What the row held before its changes, the latest first: they may be undone. */
  earlier: readonly Entry[];
}

/**
 * The row that each entry of a changed list had before: the one that holds it or the same, else one that held the
 * same earlier, else the one in its place. Rows that had been removed can come back.
 */
export function followedRows<Held extends Row<unknown>>(
  rows: readonly Held[],
  entries: readonly unknown[],
  removed: readonly Held[] = [],
): (Held | undefined)[] {
  const free = new Set([...rows, ...removed]);
  const followed: (Held | undefined)[] = entries.map(() => undefined);
  const claim = (find: (entry: unknown, place: number) => Held | undefined) =>
    entries.forEach((entry, place) => {
      const row = followed[place] ?? find(entry, place);
      if (row && free.delete(row)) followed[place] = row;
    });
  const claimWhere = (holds: (row: Held, entry: unknown) => boolean) =>
    claim((entry) => {
      // Most rows stand where they did, so the first that is left is the one.
      for (const row of free) if (holds(row, entry)) return row;
    });

  claimWhere((row, entry) => row.entry === entry);
  claimWhere((row, entry) => compareObjects(row.entry, entry));
  claimWhere((row, entry) => row.earlier.some((held) => compareObjects(held, entry)));
  claim((_, place) => rows[place]);
  return followed;
}
