import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { elementId } from "./elementId";

interface GridItem {
  element: ReactNode;
  /** How many columns it takes. */
  span?: number;
}

type GridProps = Omit<ViewProps, "children"> & {
  cols?: number;
  gap?: number;
  items: GridItem[];
};

/** Elements below each other, or in rows of equal columns. */
export function Grid({ id, cols = 1, gap = 10, items, style, ...rest }: GridProps) {
  const isList = cols === 1;
  // The cells hold the distance between them: with a gap of its own a full row would be too wide and break.
  const layout = isList ? { gap } : [styles.rows, { margin: -gap / 2 }];
  return (
    <View {...elementId(id)} {...rest} style={style}>
      <View style={layout}>
        {items.map(({ element, span = 1 }, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: A cell has no identity but its place.
            key={index}
            style={!isList && { width: `${(100 * span) / cols}%`, padding: gap / 2 }}
          >
            {element}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ rows: { flexDirection: "row", flexWrap: "wrap" } });
