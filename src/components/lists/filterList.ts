import type { ListFilterOption, ListMoreFilter } from "./filterRecords";
import { type SearchedTexts, searchMatcher } from "./matchesSearch";

export interface ListFilters<Row> {
  filters?: readonly ListFilterOption<Row>[];
  more?: readonly ListMoreFilter<Row>[];
  search?: string;
  /** Only a searchable list heeds the search. */
  searchable?: boolean;
  /** By default the whole record. */
  searchedTexts?: SearchedTexts<Row>;
}

export function filterList<Row extends object>(
  rows: readonly Row[] | undefined,
  { filters = [], more = [], search, searchable, searchedTexts }: ListFilters<Row>,
): Row[] {
  const matches = searchMatcher(searchable ? search : undefined, searchedTexts as SearchedTexts);
  return (rows ?? []).filter(
    (row) =>
      filters.every((filter) => filter.fn(row)) && more.every((filter) => filter.fn(row)) && matches(row),
  );
}
