import { filterList } from "#/components/lists/filterList";
import { applyFilters } from "#/fhir/filters";
import type { HeaderDescriptor } from "./headerContext";

/** The rows of a list page that pass the header's filters and search; nothing for other pages. */
export function applyToolbar(header: HeaderDescriptor | undefined, search?: string): object[] | undefined {
  if (header?.type !== "list") return undefined;
  const { data, filters, more, options, searchedTexts } = header;
  return [
    ...applyFilters(filterList(data, { filters, more, search, searchable: true, searchedTexts }), options),
  ];
}
