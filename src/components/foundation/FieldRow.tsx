import { Children, type PropsWithChildren, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { ReadingContext } from "./reading";
import { space } from "./spacing";

/**
 * Fields in one row, in equal shares unless others are given; below each other on a small window. Facts are put in
 * order by their group.
 */
export function FieldRow({ shares = [], children }: PropsWithChildren<{ shares?: number[] }>) {
  const { isLarge } = useWindowSize();
  const place = useContext(ReadingContext);
  if (place === "lines" || place === "grid") return children;
  return (
    <View style={[styles.fields, isLarge && styles.row]}>
      {Children.map(
        children,
        (field, place) =>
          // A field that isn't there this time takes no room.
          field && <View style={isLarge && [styles.share, { flex: shares[place] ?? 1 }]}>{field}</View>,
      )}
    </View>
  );
}

/** Of a field that is as high as the one beside it. */
export const AS_HIGH = { flexGrow: 1 };

const styles = StyleSheet.create({
  fields: { gap: space.md },
  row: { flexDirection: "row", flexWrap: "wrap" },
  // As wide as an input has to be: what finds no room goes to the next line.
  share: { minWidth: 165 },
});
