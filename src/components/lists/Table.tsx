/*
 * Draws records as table rows whose order and selection the header controls. The header writes the
 * sort and the chosen filter values into state held here, and the next render filters the data,
 * sorts what is left and hands it to the list. Header and cells take their widths and alignment
 * from the same field description, which keeps the columns in line. Scrolling is left to the list;
 * the frame only has to know whether it happens.
 */
import { type ComponentType, isValidElement, type ReactNode, useState } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { RowList, type RowListProps, useOwnScroll } from "./RowList";
import {
  type FieldStyle,
  fieldStyle,
  presentFields,
  type TableField,
  type TableFields,
  textAlignOf,
} from "./TableField";
import { TableHeader } from "./TableHeader";
import { type ChosenValues, filterRows, sortRows } from "./tableOrder";

/**
 * The index is the row's place after filtering and sorting. The fields come as the table got them,
 * so absent ones must still be skipped, for instance with presentFields.
 */
export interface TableRowProps<Row> {
  item: Row;
  index: number;
  fields: TableFields;
  fieldStyle: (field: TableField) => FieldStyle;
}

export type TableProps<Row> = Omit<RowListProps<Row>, "rows" | "renderRow" | "footer" | "style"> & {
  data: readonly Row[];
  fields: TableFields;
  /**
   * Without the header there is nothing that sets a sort or a filter, so the rows keep the order
   * of data.
   */
  headerless?: boolean;
  /** Draws a whole row in place of the text cells. */
  RowComponent?: ComponentType<TableRowProps<Row>>;
  onRowPress?: (row: Row) => void;
  ListFooterComponent?: ComponentType;
  style?: StyleProp<ViewStyle>;
};

/** Rows under labelled columns, which can sort and filter them. */
export function Table<Row extends object>({
  id,
  data,
  fields,
  headerless = false,
  RowComponent,
  onRowPress,
  ListFooterComponent,
  scrollEnabled,
  style,
  ...list
}: TableProps<Row>) {
  const { theme } = useConfig();
  // A property's name for ascending order, the same with a leading minus for descending, or
  // undefined until a label is pressed.
  const [sort, setSort] = useState<string>();
  const [chosen, setChosen] = useState<ChosenValues>({});
  // The frame may shrink to the room there is only where the list scrolls by itself; elsewhere it
  // keeps the height of its rows.
  const scrolls = useOwnScroll(scrollEnabled);
  const columns = presentFields(fields);
  // Shared by the header and the rows: a different gap or padding in one of them would push the
  // columns out of line.
  const line = [styles.line, !headerless && styles.inset];

  return (
    <View role="table" {...elementId(id)} style={[scrolls && styles.scrolling, style]}>
      {!headerless && (
        <TableHeader
          columns={columns}
          sort={sort}
          onSort={setSort}
          chosen={chosen}
          onChoose={setChosen}
          style={line}
        />
      )}
      <RowList
        {...list}
        scrollEnabled={scrollEnabled}
        rows={sortRows(filterRows(data, chosen), sort)}
        renderRow={(row, index) => (
          <Line
            onPress={onRowPress && (() => onRowPress(row))}
            style={[
              line,
              headerless ? styles.headerless : [styles.separated, { borderBottomColor: theme.divider }],
            ]}
          >
            {RowComponent ? (
              <RowComponent item={row} index={index} fields={fields} fieldStyle={fieldStyle} />
            ) : (
              columns.map((field) => (
                <Cell key={field.key} field={field} value={(row as Record<string, unknown>)[field.key]} />
              ))
            )}
          </Line>
        )}
        footer={
          ListFooterComponent && (
            <View style={[styles.footer, !headerless && styles.inset]}>
              <ListFooterComponent />
            </View>
          )
        }
      />
    </View>
  );
}

interface LineProps {
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Only a row with a handler becomes pressable; the others stay plain views that don't react to a
 * press.
 */
function Line({ onPress, style, children }: LineProps) {
  if (!onPress) {
    return (
      <View role="row" style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable role="row" onPress={onPress} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

const CONTENT_PLACE = { left: "flex-start", center: "center", right: "flex-end" } as const;

function Cell({ field, value }: { field: TableField; value: unknown }) {
  // The alignment is taken out because it is a style of text, not of a view; text gets it through
  // align, elements through justifyContent.
  const { textAlign, ...place } = fieldStyle(field);
  if (isValidElement(value)) {
    return (
      // In a row the column's alignment reaches elements that centre themselves, such as badges.
      <View role="cell" style={[place, styles.content, { justifyContent: CONTENT_PLACE[textAlign] }]}>
        {value}
      </View>
    );
  }
  return (
    <View role="cell" style={place}>
      <Typography numberOfLines={field.numberOfLines ?? 2} align={textAlignOf(field)}>
        {textOf(value)}
      </Typography>
    </View>
  );
}

/**
 * Other values, such as booleans, dates and arrays, leave the cell empty; React would throw on a
 * plain object. A 0 is still shown.
 */
const textOf = (value: unknown) => (typeof value === "string" || typeof value === "number" ? value : null);

const styles = StyleSheet.create({
  scrolling: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  line: { flexDirection: "row", alignItems: "center", gap: space.md },
  inset: { paddingHorizontal: space.md, paddingVertical: space.md },
  headerless: { paddingBottom: space.md },
  separated: { borderBottomWidth: 0.5 },
  pressed: { opacity: 0.7 },
  content: { flexDirection: "row", alignItems: "center" },
  footer: { gap: space.md },
});
