import type { ComponentType } from "react";
import type { FilterButtonProps } from "#/components/pickers/FilterButton";
import type { OptionItemProps, SelectMultipleProps } from "#/components/pickers/SelectMultiple";
import type { OptionsMap } from "#/fhir/display";

interface RowTest<Row> {
  /** The name under which the value is sent to the server; without it the filter only works here. */
  key?: string;
  /** Already translated. */
  label: string;
  /** Whether a row stays. A method, so that a test of one kind of record fits a list of any. */
  fn(row: Row): boolean;
}

/** A row of choice buttons. Pages start with every code chosen. */
export type ListFilterOption<Row = object> = RowTest<Row> &
  Partial<Pick<FilterButtonProps, "id" | "limit" | "all" | "activeColor" | "style">> & {
    options: OptionsMap;
    value: string[];
    onChange: (codes: string[]) => void;
    multiple?: true;
  };

/** Days as "YYYY-MM-DD"; an open end is empty or absent. */
export interface DateRange {
  start?: string;
  end?: string;
}

/** A choice among many labels or records. */
export type ListTagFilter<Row = object> = RowTest<Row> &
  Partial<Pick<SelectMultipleProps, "onAdd" | "error" | "bordered" | "borderless" | "style">> & {
    type: "tag";
    options: Readonly<Record<string, string | object>>;
    value?: string[];
    onChange: (codes: string[]) => void;
    displayFn?(record: object): string;
    OptionComponent?: ComponentType<OptionItemProps<never>>;
  };

export type ListDateFilter<Row = object> = RowTest<Row> & {
  type: "date";
  value?: DateRange;
  /** Takes an update of the previous range too, as a state setter does. */
  onChange: (range: DateRange | ((previous: DateRange) => DateRange)) => void;
};

/** Applied without a control of its own. */
type ListHiddenFilter<Row = object> = RowTest<Row> & { type?: undefined; value?: unknown };

export type ListMoreFilter<Row = object> = ListTagFilter<Row> | ListDateFilter<Row> | ListHiddenFilter<Row>;

export interface ListSortOption<Row = object> {
  /** Unique within the list. */
  key: string;
  /** A translation key. */
  label: string;
  /** The ascending order. */
  compare(a: Row, b: Row): number;
}
