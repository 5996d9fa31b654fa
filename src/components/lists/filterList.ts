/*
 * Keeps the rows that pass every filter of both kinds and the search, in their given order.
 */
import type { ListFilterOption, ListMoreFilter } from "./filterRecords";
import { type SearchedTexts, searchMatcher } from "./matchesSearch";

export interface ListFilters<Row> {
  filters?: readonly ListFilterOption<Row>[];
  more?: readonly ListMoreFilter<Row>[];
  search?: string;
  /** Only a searchable list heeds the search. */
  searchable?: boolean;
  searchedTexts?: SearchedTexts<Row>;
}

export function filterList<Row extends object>(
  rows: readonly Row[] | undefined,
  { filters = [], more = [], search, searchable, searchedTexts }: ListFilters<Row>,
): Row[] {
  // The matcher is built once for the whole list, not for each row. Without searchable or
  // searchedTexts, the search text is ignored.
  const matches =
    searchable && searchedTexts ? searchMatcher(search, searchedTexts as SearchedTexts) : () => true;
  // Missing rows count as none, and the caller gets a new array.
  return (rows ?? []).filter(
    (row) =>
      filters.every((filter) => filter.fn(row)) && more.every((filter) => filter.fn(row)) && matches(row),
  );
}
