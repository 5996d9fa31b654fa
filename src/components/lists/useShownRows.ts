import { useEffect, useState } from "react";
import { filterList } from "./filterList";
import type { ListFilterOption, ListMoreFilter, ListSortOption } from "./filterRecords";
import { useListSort } from "./useListSort";
import { useSearchTexts } from "./useSearchTexts";

const SEARCH_DELAY = 250;

interface ListContent<Row> {
  data: readonly Row[];
  filters?: readonly ListFilterOption<Row>[];
  more?: readonly ListMoreFilter<Row>[];
  sortOptions?: readonly ListSortOption<Row>[];
  searchable: boolean;
}

/** The rows of a list with a search of its own, which follows once the typing pauses. */
export function useShownRows<Row extends object>({
  data,
  filters,
  more,
  sortOptions,
  searchable,
}: ListContent<Row>) {
  const [search, setSearch] = useState("");
  const [settledSearch, setSettledSearch] = useState("");
  const { apply, sortProps } = useListSort(sortOptions);
  useSearchTexts(data);

  useEffect(() => {
    const timer = setTimeout(() => setSettledSearch(search), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [search]);

  return {
    rows: apply(filterList(data, { filters, more, search: settledSearch, searchable })),
    searchProps: { search, setSearch, loading: search !== settledSearch },
    sortProps,
  };
}
