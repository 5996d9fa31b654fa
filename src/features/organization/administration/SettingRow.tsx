/*
 * Lays out one setting as a title and subtitle beside whatever input is passed as children, with a
 * hairline under the row in the theme's divider colour.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";

interface SettingRowProps {
  title: string;
  subtitle: string;
  /** The input. */
  children: ReactNode;
}

export function SettingRow({ title, subtitle, children }: SettingRowProps) {
  const { theme } = useConfig();
  return (
    <View style={[styles.row, { borderBottomColor: theme.divider }]}>
      <View style={styles.texts}>
        <Typography family="MEDIUM">{title}</Typography>
        <Typography size="sm">{subtitle}</Typography>
      </View>
      <View style={styles.input}>{children}</View>
    </View>
  );
}

/**
 * Both parts share a line while 180, 360 and the gap fit into it; otherwise the input wraps below
 * the texts, and each grows to fill its line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.md,
    paddingVertical: space.md,
    borderBottomWidth: 0.5,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  // As wide as a row of colours.
  input: { flexGrow: 1, flexShrink: 1, flexBasis: 360 },
});
