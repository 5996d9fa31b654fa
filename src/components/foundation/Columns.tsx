import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "./spacing";

/** Parts of a page side by side, wherever each of them gets the width of a phone; else below each other. */
export const Columns = ({ children }: { children: ReactNode }) => (
  <View style={styles.columns}>
    {Children.map(children, (part) => part && <View style={styles.column}>{part}</View>)}
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: "row", flexWrap: "wrap", gap: space.xl },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: 350, minWidth: 0, gap: space.xl },
});
