import { useDeferredValue } from "react";
import { filterList } from "#/components/lists/filterList";
import type { ListSortOption } from "#/components/lists/filterRecords";
import { NO_RESULT } from "#/components/lists/NothingFound";
import type { ListHeader } from "./headerContext";
import { useAppSearch } from "./useAppSearch";
import { useToolbar } from "./useToolbar";

type ListPage<Row> = Omit<ListHeader<Row>, "type" | "options"> & {
  data: readonly Row[];
  sortOptions?: readonly ListSortOption<Row>[];
};

/**
 * What a page lists, stated once: the header's toolbar offers the filters and the search, and the answer is what
 * the list components take.
 */
export function useListPage<Row extends object>(page: ListPage<Row>) {
  const { label, data, filters = [], more = [], sortOptions, searchedTexts } = page;
  const search = useDeferredValue(useAppSearch().search);
  useToolbar<Row>({ type: "list", label, data, filters, more, searchedTexts }, [searchedTexts]);

  // Without any record there is nothing to choose from, and the list says so.
  if (data.length === 0) return { data, searchedTexts };
  return {
    data: filterList(data, { search, searchable: true, searchedTexts }),
    filters,
    more,
    sortOptions,
    searchedTexts,
    placeholder: NO_RESULT,
  };
}
