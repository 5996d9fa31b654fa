/*
 * Turns a list's records into the rows to show: filters and search first, then the user's order.
 * It also hands back the sort state for the controls.
 */
import { filterList, type ListFilters } from "./filterList";
import type { ListSortOption } from "./filterRecords";
import type { SearchedTexts } from "./matchesSearch";
import { useListSort } from "./useListSort";
import { useSearchTexts } from "./useSearchTexts";

export interface ListContent<Row> extends ListFilters<Row> {
  data: readonly Row[];
  sortOptions?: readonly ListSortOption<Row>[];
}

/**
 * One shared array, so the argument keeps its identity between renders while searching is off and
 * the hook below can still be called every time.
 */
const NOTHING: object[] = [];

/** The records that pass a list's filters and search, in the order that the user chose. */
export function useListRows<Row extends object>(content: ListContent<Row>) {
  const { data, filters, more, search, searchable, searchedTexts, sortOptions } = content;
  const { apply, sortProps } = useListSort(sortOptions);
  useSearchTexts(searchable ? data : NOTHING, searchedTexts as SearchedTexts);
  const kept = filterList(data, { filters, more, search, searchable, searchedTexts });
  return { rows: apply(kept), sortProps };
}
