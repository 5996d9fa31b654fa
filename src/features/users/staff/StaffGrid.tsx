/*
 * Lays users out as tiles, in as many columns as the window's width allows. inRows cuts the list
 * into rows, and each row is then filled up with empty cells, so that the tiles of a short last
 * row stay as wide as those above. Filters appear here on large windows only, and an empty list
 * shows NothingFound.
 */
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { ListFilter } from "#/components/lists/ListFilter";
import { NothingFound } from "#/components/lists/NothingFound";
import { Staff } from "#/components/organization/Staff";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { StaffViewProps } from "./StaffTable";

/** From which width on there is one more column. */
const STEPS = [400, 500, 800, 1200];

/**
 * At a width of 800 three steps are reached, which gives 4 columns; below 400 it is 1, from 1200
 * on 5.
 */
export const columnCount = (width: number) => 1 + STEPS.filter((step) => width >= step).length;

/** Rows of as many as there are columns; the last one may be shorter. */
const inRows = <Item,>(items: readonly Item[], columns: number): Item[][] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    items.slice(row * columns, (row + 1) * columns),
  );

export function StaffGrid({ data, onDetail, filters, more }: StaffViewProps) {
  const { width, isLarge } = useWindowSize();
  // At least 1, so inRows never divides by zero or makes an empty row, and users[0] exists for the
  // key.
  const columns = columnCount(width);
  return (
    <View style={styles.grid}>
      {isLarge && (
        <View style={styles.filter}>
          <ListFilter filters={filters} more={more} />
        </View>
      )}
      {data.length === 0 && <NothingFound />}
      {inRows(data, columns).map((users, row) => (
        <View key={users[0].id} style={styles.row}>
          {Array.from({ length: columns }, (_, column) => {
            // Undefined past the end of a short last row; its cell is drawn all the same.
            const user = users[column];
            const id = `featureuser-stafflist-row${row}-${column}`;
            return (
              <View key={id} style={styles.cell}>
                {user && <Staff id={id} item={user} onDetail={() => onDetail(user)} />}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: space.lg },
  filter: { alignSelf: "flex-end" },
  row: { flexDirection: "row", gap: space.lg },
  cell: { flex: 1, minWidth: 0 },
});
