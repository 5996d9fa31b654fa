/*
 * Keeps a list's chosen sort key and direction and applies them to its rows. The state starts
 * without a key, so rows keep their given order until one is set.
 */
import { useState } from "react";
import type { ListSortOption } from "./filterRecords";

type SortDirection = "asc" | "desc";

export interface SortSettings<Row = object> {
  sortOptions?: readonly ListSortOption<Row>[];
  sortKey?: string;
  setSortKey?: (key?: string) => void;
  sortDir?: SortDirection;
  setSortDir?: (direction: SortDirection) => void;
}

/** Descending is ascending read backwards, equal rows included. */
export function sortList<Row>(
  rows: readonly Row[] | undefined,
  { sort, direction }: { sort?: Pick<ListSortOption<Row>, "compare">; direction?: SortDirection },
): readonly Row[] {
  if (!rows || !sort) return rows ?? [];
  // Sorting works in place, so a copy protects the caller's array.
  const sorted = [...rows].sort((a, b) => sort.compare(a, b));
  return direction === "desc" ? sorted.reverse() : sorted;
}

/** How the user sorts one list, for as long as it is shown. */
export function useListSort<Row>(sortOptions?: readonly ListSortOption<Row>[]) {
  const [sortKey, setSortKey] = useState<string>();
  const [sortDir, setSortDir] = useState<SortDirection>("asc");
  // A key that is no longer among the options finds nothing, and the rows then stay as given.
  const sort = sortOptions?.find(({ key }) => key === sortKey);

  return {
    apply: (rows: readonly Row[]) => sortList(rows, { sort, direction: sortDir }),
    sortProps: { sortOptions, sortKey, setSortKey, sortDir, setSortDir } satisfies SortSettings<Row>,
  };
}
