import { Children, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { space } from "./spacing";

/** Fields in equal shares of one row; below each other on a small window. */
export function FieldRow({ children }: PropsWithChildren) {
  const { isLarge } = useWindowSize();
  return (
    <View style={[styles.fields, isLarge && styles.row]}>
      {Children.map(children, (field) => (
        <View style={isLarge && styles.share}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.md },
  row: { flexDirection: "row", alignItems: "flex-start" },
  share: { flex: 1, minWidth: 0 },
});
