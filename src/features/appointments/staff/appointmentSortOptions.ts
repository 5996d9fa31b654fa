/*
 * Offers sorting by start or status, both compared as text; a missing value counts as empty and
 * comes first.
 */
import type { Appointment } from "fhir/r4";
import type { ListSortOption } from "#/components/lists/filterRecords";

export const appointmentSortOptions = (): ListSortOption<Appointment>[] => [
  { key: "date", label: "date", compare: (a, b) => (a.start ?? "").localeCompare(b.start ?? "") },
  { key: "status", label: "status", compare: (a, b) => (a.status ?? "").localeCompare(b.status ?? "") },
];
