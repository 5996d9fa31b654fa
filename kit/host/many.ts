import type { FhirResource } from "fhir/r4";

/** As many records as a large facility has: the given ones over and over, told apart by id and identifier. */
export function many<Item extends FhirResource & { identifier?: unknown }>(
  records: readonly Item[],
  count = 5_000,
): Item[] {
  return Array.from({ length: count }, (_, index) => ({
    ...records[index % records.length],
    id: `many-${index}`,
    identifier: [{ value: String(index).padStart(6, "0") }],
  }));
}
