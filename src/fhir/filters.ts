import dayjs from "dayjs";
import type { Address } from "fhir/r4";

type FilterType = "boolean" | "number" | "string" | "stringList" | "date" | "address";

export interface FilterDefinition {
  /** The record's field that is tested. */
  key: string;
  type: FilterType;
  /** Only a checked filter takes part. */
  checked?: boolean;
  /** Boolean filter: "true" keeps true, anything else keeps false. */
  value?: string;
  /** Inclusive bounds of a number or date filter. */
  min?: number | string;
  max?: number | string;
  /** String filters: what is offered and what is chosen. */
  options?: readonly { value: string; checked?: boolean }[];
  country?: string;
  state?: string;
  city?: string;
}

/** Country → state → cities. */
export type AddressOptionTree = Record<string, Record<string, string[]>>;

const isSet = (bound: unknown) => bound !== undefined && bound !== null && bound !== "";

const chosenOptions = ({ options = [] }: FilterDefinition) =>
  options.filter((option) => option.checked).map((option) => option.value.toLowerCase());

/**
 * A day without a time begins at local midnight. An absent date reads as the present moment, so a filter with
 * a start alone ends now.
 */
const instant = (value: unknown) => (isSet(value) ? dayjs(value as string | number) : dayjs()).valueOf();

const PASSES: Record<FilterType, (field: unknown, filter: FilterDefinition) => boolean> = {
  boolean: (field, { value }) => field === (value === "true"),

  number: (field, { min, max }) => {
    if (!isSet(min) && !isSet(max)) return true;
    if (typeof field !== "number") return false;
    return (!isSet(min) || field >= Number(min)) && (!isSet(max) || field <= Number(max));
  },

  string: (field, filter) => typeof field === "string" && chosenOptions(filter).includes(field.toLowerCase()),

  stringList: (field, filter) => {
    if (!Array.isArray(field)) return false;
    const chosen = chosenOptions(filter).filter(Boolean);
    return field.some((text) => typeof text === "string" && chosen.includes(text.toLowerCase()));
  },

  date: (field, { min, max }) => {
    const moment = instant(field);
    return instant(min) <= moment && moment <= instant(max);
  },

  address: (field, { country, state, city }) => {
    if (!country) return true;
    const address = field as Address | undefined | null;
    if (address?.country !== country) return false;
    if (!state) return true;
    return address.state === state && (!city || address.city === city);
  },
};

/** The records that pass every checked filter; the very same list when there are no filters. */
export function applyFilters<T extends object>(
  records: readonly T[],
  filters?: readonly FilterDefinition[],
): readonly T[] {
  if (!filters) return records;
  const active = filters.filter((filter) => filter.checked === true);
  return records.filter((record) =>
    active.every((filter) => PASSES[filter.type]?.(record[filter.key as keyof T], filter) ?? true),
  );
}

export function makeOptionAddress(
  addresses: readonly Pick<Address, "country" | "state" | "city">[],
): AddressOptionTree {
  const tree: AddressOptionTree = {};
  for (const { country, state, city } of addresses) {
    if (!country) continue;
    tree[country] ??= {};
    if (!state) continue;
    tree[country][state] ??= [];
    if (city && !tree[country][state].includes(city)) tree[country][state].push(city);
  }
  return tree;
}

/** Whether any of the record's values, nested ones included, contains the text in any letter case. */
export function searchInObject(text: string, record: object): boolean {
  const wanted = text.toLowerCase();
  const contains = (value: unknown): boolean => {
    if (value === undefined || value === null) return !wanted;
    if (typeof value === "object") return !wanted || Object.values(value).some(contains);
    return String(value).toLowerCase().includes(wanted);
  };
  return Object.values(record).some(contains);
}
