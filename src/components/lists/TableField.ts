import type { ViewStyle } from "react-native";

/** One column of a table. */
export interface TableField {
  /** The row's property that the cell shows. */
  key: string;
  /** Already translated; empty over actions. */
  label: string;
  /** Without it the column takes an equal share of what is left. */
  width?: number;
  /** Of such a share, where its words are longer than most. */
  minWidth?: number;
  centered?: boolean;
  right?: boolean;
  self?: ViewStyle["alignSelf"];
  numberOfLines?: number;
  /** The row's property by which the column sorts; no column needs to show it. */
  orderBy?: string;
  /** What the column's own filter offers. */
  filter?: readonly { value: string; label: string }[];
  /** The row's property that the filter tests, by default the one shown. */
  filterBy?: string;
  /** A unit or form of the values, shown under the label. */
  format?: string;
}

/** An absent field is a column that isn't there this time. */
export type TableFields = readonly (TableField | null | undefined | false)[];

export const presentFields = (fields: TableFields) => fields.filter((field) => !!field);

export const textAlignOf = ({ centered, right }: TableField) =>
  centered ? "center" : right ? "right" : "left";

/** Enough for most words. */
const LEAST_SHARE = 110;

/** How wide the column is. Where the table is narrow, the wide ones give way to those that share the rest. */
export const columnWidth = ({ width, label, minWidth = LEAST_SHARE }: TableField) =>
  width === undefined
    ? { flex: 1, minWidth }
    : { width, minWidth: 0, flexShrink: label === "" || width <= LEAST_SHARE ? 0 : 1 };

/** Lines a cell up with its column's header. */
export const fieldStyle = (field: TableField) =>
  ({
    ...columnWidth(field),
    alignSelf: field.self ?? "center",
    textAlign: textAlignOf(field),
  }) as const;

export type FieldStyle = ReturnType<typeof fieldStyle>;
