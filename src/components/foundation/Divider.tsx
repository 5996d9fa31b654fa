/*
 * Draws a thin line in the theme's divider colour, either across a column or between the items of
 * a row.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { elementId } from "./elementId";
import { space } from "./spacing";

type DividerProps = ViewProps & { vertical?: boolean };

/**
 * The caller's style comes last and can override thickness, margin and colour.
 */
export function Divider({ id, vertical = false, style, ...rest }: DividerProps) {
  const { theme } = useConfig();
  return (
    <View
      {...elementId(id)}
      {...rest}
      style={[vertical ? styles.vertical : styles.horizontal, { backgroundColor: theme.divider }, style]}
    />
  );
}

/**
 * The vertical line has no height of its own: it stretches to that of the row it stands in.
 */
const styles = StyleSheet.create({
  horizontal: { height: 0.6, width: "90%", alignSelf: "center", marginVertical: space.sm },
  vertical: { width: 0.6, alignSelf: "stretch", marginHorizontal: space.sm },
});
