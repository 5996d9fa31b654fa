import { matchesSearch } from "#/components/shell/matchesSearch";
import type { ListFilterOption, ListMoreFilter } from "./filterRecords";

export interface ListFilters<Row> {
  filters?: readonly ListFilterOption<Row>[];
  more?: readonly ListMoreFilter<Row>[];
  search?: string;
  /** Only a searchable list heeds the search. */
  searchable?: boolean;
}

export const filterList = <Row extends object>(
  rows: readonly Row[] | undefined,
  { filters = [], more = [], search, searchable }: ListFilters<Row>,
): Row[] =>
  (rows ?? []).filter(
    (row) =>
      filters.every((filter) => filter.fn(row)) &&
      more.every((filter) => filter.fn(row)) &&
      (!searchable || matchesSearch(row, search)),
  );
