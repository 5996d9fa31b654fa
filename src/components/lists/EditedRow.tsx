import { type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { StackedContext } from "./StackedContext";
import type { TableRowProps } from "./Table";
import { columnWidth } from "./TableField";

type EditedRowProps = Pick<TableRowProps<unknown>, "fields"> & {
  /** The inputs by column; "action" holds the row's buttons. */
  cells: Record<string, ReactNode>;
};

/** A table row of inputs. Where there is no room for columns, the first one stands beside the buttons. */
export function EditedRow({ fields, cells }: EditedRowProps) {
  const columns = fields.filter((field) => !!field);
  if (!useContext(StackedContext)) {
    return columns.map((field) => (
      <View key={field.key} role="cell" style={columnWidth(field)}>
        {cells[field.key]}
      </View>
    ));
  }
  const [first, ...others] = columns.filter(({ key }) => key !== "action");
  return (
    <View role="cell" style={[styles.stack, others.length > 0 && styles.apart]}>
      <View style={styles.line}>
        <View style={styles.grow}>{cells[first.key]}</View>
        {cells.action}
      </View>
      {others.map(({ key }) => (
        <View key={key}>{cells[key]}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { flex: 1, gap: space.sm },
  // Tells which of the inputs belong together.
  apart: { marginBottom: space.md },
  line: { flexDirection: "row", alignItems: "center", gap: space.md },
  grow: { flex: 1 },
});
