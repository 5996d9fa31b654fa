/*
 * Draws a figure in a card under its icon and title, with the rounded change in percent and an
 * arrow below. The sign of `diff` decides the plus, the arrow's direction and its colour.
 */
import { StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { Icon, type IconName } from "#/icons/Icon";
import { Card, type CardProps } from "./Card";
import { space } from "./spacing";
import { Typography } from "./Typography";

/**
 * The card's own `title` is replaced by a plain text, which is drawn here in a row with the icon.
 */
type AnalyticsDashboardCardProps = Omit<CardProps, "title"> & {
  title?: string;
  value?: string | number;
  /** The change in percent. */
  diff: number;
  icon?: IconName;
  color?: ThemeColorKey;
};

/** A key figure and how it changed. */
export function AnalyticsDashboardCard({
  title,
  value,
  diff,
  icon,
  color = "primary",
  ...rest
}: AnalyticsDashboardCardProps) {
  const { getColor } = useConfig();
  // Zero counts as rising. The sign is read before rounding: 12.6 gives `+13%` with a rising
  // arrow, and -0.4 gives `0%` with a falling one.
  const isRising = diff >= 0;
  const fill = color === "primary" ? getColor("primary", "background") : getColor(color);

  return (
    <Card size="sm" {...rest}>
      <View style={styles.header}>
        <View style={[styles.tile, { backgroundColor: fill }]}>
          {icon && <Icon name={icon} size={16} color={getColor("white")} />}
        </View>
        <Typography size="lg" family="SEMIBOLD" style={styles.title}>
          {title}
        </Typography>
      </View>
      <Typography size="xl" family="SEMIBOLD" color="secondary" align="center">
        {value}
      </Typography>
      <View style={styles.change}>
        <Typography family="SEMIBOLD">{`${isRising ? "+" : ""}${Math.round(diff)}%`}</Typography>
        <Icon
          name="arrow-right-long"
          color={getColor(isRising ? "success" : "error")}
          style={isRising ? styles.rising : styles.falling}
        />
      </View>
    </Card>
  );
}

/**
 * One icon serves both directions: an arrow to the right points up after 315 degrees clockwise and
 * down after 45.
 */
const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: space.sm },
  tile: { width: 24, height: 24, borderRadius: 4, alignItems: "center", justifyContent: "center" },
  title: { flex: 1 },
  change: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  rising: { transform: [{ rotate: "315deg" }] },
  falling: { transform: [{ rotate: "45deg" }] },
});
