import type { ListQuery } from "#/components/lists/useServerQuery";
import type { RecordFilters } from "#/services/recordsService";

const GENDERS = 4;

/** What the list of records asks the server for. All genders, or none, are no restriction. */
export function recordFilters({ search, filters, more }: ListQuery): RecordFilters {
  const valueFor = <T>(key: string) =>
    [...filters, ...more].find((filter) => filter.key === key)?.value as T | undefined;
  const genders = valueFor<string[]>("gender") ?? [];
  const { start, end } = valueFor<{ start?: string; end?: string }>("birthdate") ?? {};
  return {
    search,
    gender: genders.length < GENDERS ? genders.join(",") : undefined,
    practitioner: valueFor<string[]>("practitioner")?.join(","),
    birthdateStart: start,
    birthdateEnd: end,
  };
}
