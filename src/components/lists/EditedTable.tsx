import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { StackedContext } from "./StackedContext";
import { Table, type TableProps } from "./Table";

type EditedTableProps<Row> = SectionProps &
  Pick<TableProps<Row>, "fields" | "keyOf" | "RowComponent"> & {
    rows: Row[];
    /** Whether a row's inputs stand below each other, as they do on a small window. */
    stacked?: boolean;
    /** Adds a row. */
    picker: ComponentProps<typeof AddPicker>;
  };

/** Narrower than this there is no room for columns of inputs beside a row's buttons. */
const TABLE_WIDTH = 600;

/** A section with a table whose rows are edited each for itself; an `EditedRow` draws one. */
export function EditedTable<Row extends object>({
  id,
  rows,
  fields,
  keyOf,
  RowComponent,
  stacked,
  picker,
  bodyStyle,
  ...section
}: EditedTableProps<Row>) {
  const { isLarge } = useWindowSize();
  const [width, setWidth] = useState<number>();
  const isStacked = stacked ?? (!isLarge || (width !== undefined && width < TABLE_WIDTH));
  return (
    <Section size="sm" {...section} id={id} bodyStyle={[!isStacked && styles.apart, bodyStyle]}>
      {rows.length > 0 && (
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <StackedContext value={isStacked}>
            <Table
              id={id && `${id}-table`}
              data={rows}
              fields={fields}
              keyOf={keyOf}
              headerless={isStacked}
              RowComponent={RowComponent}
              scrollEnabled={false}
            />
          </StackedContext>
        </View>
      )}
      <AddPicker {...picker} />
    </Section>
  );
}

// Rows of stacked inputs end in a distance of their own.
const styles = StyleSheet.create({ apart: { gap: space.md } });
