import { useEffect, useRef, useState } from "react";
import { useLatest } from "#/components/foundation/useLatest";
import type { ListFilterOption, ListMoreFilter } from "./filterRecords";

export interface ListQuery {
  /** As typed; absent when empty. */
  search?: string;
  filters: { key: string; value: unknown }[];
  more: { key: string; value: unknown }[];
}

interface QuerySource<Row> {
  search?: string;
  filters: readonly ListFilterOption<Row>[];
  more: readonly ListMoreFilter<Row>[];
  /** Absent where the list filters by itself. */
  onQuery?: (query: ListQuery) => void;
}

const QUERY_DELAY = 300;

/** Asks for other rows once the search or a filter has changed and rested; true while a question waits. */
export function useServerQuery<Row>({ search = "", filters, more, onQuery }: QuerySource<Row>): boolean {
  const [isPending, setIsPending] = useState(false);
  const latestOnQuery = useLatest(onQuery);
  const isActive = Boolean(onQuery);
  const filterValues = JSON.stringify([filters, more].map((group) => group.map(({ value }) => value)));
  /** The filters to which the rows on show belong. The page asks for the first ones by itself. */
  const askedValues = useRef<string>(undefined);

  useEffect(() => {
    if (!isActive) return;
    if (askedValues.current === undefined) {
      askedValues.current = filterValues;
      return;
    }
    // Half the register begins with any one letter.
    if (filterValues === askedValues.current && search.trim().length === 1) {
      setIsPending(false);
      return;
    }
    const query = { ...(search && { search }), filters: keyedValues(filters), more: keyedValues(more) };
    setIsPending(true);
    const timer = setTimeout(() => {
      askedValues.current = filterValues;
      setIsPending(false);
      latestOnQuery.current?.(query);
    }, QUERY_DELAY);
    return () => clearTimeout(timer);
  }, [isActive, search, filterValues]);

  return isPending;
}

const keyedValues = (filters: readonly { key?: string; value?: unknown }[]) =>
  filters.flatMap(({ key, value = [] }) => (key ? [{ key, value }] : []));
