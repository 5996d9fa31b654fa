import { useEffect, useState } from "react";
import { type ListContent, useListRows } from "./useListRows";

const SEARCH_DELAY = 250;

/** The rows of a list with a search of its own, which they follow once the typing pauses. */
export function useShownRows<Row extends object>(content: Omit<ListContent<Row>, "search">) {
  const [search, setSearch] = useState("");
  const [settledSearch, setSettledSearch] = useState("");

  useEffect(() => {
    const timer = setTimeout(() => setSettledSearch(search), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [search]);

  return {
    ...useListRows({ ...content, search: settledSearch }),
    searchProps: { search, setSearch, loading: search !== settledSearch },
  };
}
