import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "./spacing";

interface ColumnsProps {
  /** Between what stands below each other. */
  gap?: number;
  children: ReactNode;
}

/** Parts of a page side by side, wherever each of them gets the width of a phone; else below each other. */
export const Columns = ({ gap = space.xl, children }: ColumnsProps) => (
  <View style={[styles.columns, { rowGap: gap }]}>
    {Children.map(children, (part) => part && <View style={[styles.column, { gap }]}>{part}</View>)}
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: "row", flexWrap: "wrap", columnGap: space.xl },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: 350, minWidth: 0 },
});
