import { useState } from "react";

/** The rows of the current page; a page size of 0 or less shows them all. */
export function usePages<Row>(rows: readonly Row[], pageSize: number) {
  const [page, setPage] = useState(0);
  const isPaged = pageSize > 0;
  const pageCount = isPaged ? Math.ceil(rows.length / pageSize) : 1;
  const isBeyondEnd = page > 0 && page >= pageCount;
  if (isBeyondEnd) setPage(0);

  const current = isBeyondEnd ? 0 : page;
  const shown = isPaged ? rows.slice(current * pageSize, (current + 1) * pageSize) : rows;
  return { shown, isPaged, page: current, pageCount, setPage };
}
