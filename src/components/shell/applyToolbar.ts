import { applyFilters } from "#/fhir/filters";
import type { HeaderDescriptor } from "./headerContext";
import { matchesSearch } from "./matchesSearch";

/** The rows of a list page that pass the header's filters and search; nothing for other pages. */
export function applyToolbar(header: HeaderDescriptor | undefined, search?: string): object[] | undefined {
  if (header?.type !== "list") return undefined;
  const { data = [], filters = [], more = [], options } = header;
  const rows = data.filter(
    (row) =>
      filters.every((filter) => filter.fn(row)) &&
      more.every((filter) => filter.fn(row)) &&
      matchesSearch(row, search),
  );
  return [...applyFilters(rows, options)];
}
