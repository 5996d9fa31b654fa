/*
 * Draws one pressable cell of a calendar grid and holds no state: the grid tells it whether it is
 * chosen, today, reached by keyboard or offered. These can coincide, so styles are listed from
 * weak to strong and later ones override earlier ones. A mark gives way to the choice in colour,
 * but its label is still read out.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { layered, readableOn } from "#/components/foundation/readable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { type TenantConfig, useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { optionProps } from "./listboxProps";

/** What lets a day stand out: a number in a colour, on a tinted disc or over a dot. */
export interface DayMark {
  color: ThemeColorKey;
  /**
   * The tint is drawn only while the day isn't chosen; the round shape comes with a mark of either
   * kind.
   */
  hasDisc?: boolean;
  hasDot?: boolean;
  /** Says the same to who can't see it. */
  label?: string;
}

interface MonthGridCellProps {
  id: string;
  text: string;
  /**
   * Read out in place of `text`, which may be too short to understand alone, such as a bare day
   * number.
   */
  name: string;
  mark?: DayMark;
  isChosen: boolean;
  isToday: boolean;
  /** The arrow keys have led here. */
  isActive: boolean;
  /**
   * False disables the press and makes the cell pale, yet it keeps its place in the grid.
   */
  isOffered: boolean;
  isNarrow: boolean;
  onPress: () => void;
}

/** A day, a month or a year to choose. */
export function MonthGridCell({
  id,
  text,
  name,
  mark,
  isChosen,
  isToday,
  isActive,
  isOffered,
  isNarrow,
  onPress,
}: MonthGridCellProps) {
  const config = useConfig();
  const { theme, getColor } = config;
  // On a chosen cell the mark's colours and dot would compete with the filled background, so they
  // are dropped. `mark` itself is still used for the label and the shape.
  const shownMark = isChosen ? undefined : mark;
  const disc = shownMark?.hasDisc && discColors(config, shownMark.color);
  // For the text colour the order is choice, disc, mark, today, then the plain colour: today with
  // a red mark is written in the mark's colour but keeps its border.
  return (
    <Pressable
      {...optionProps}
      id={id}
      aria-label={mark?.label ? `${name}, ${mark.label}` : name}
      aria-selected={isChosen}
      disabled={!isOffered}
      onPress={onPress}
      style={({ pressed }) => [
        styles.cell,
        isNarrow && styles.narrow,
        mark && styles.disc,
        disc && { backgroundColor: disc.fill },
        isToday && !isChosen && { borderWidth: 1, borderColor: textColor(config, "secondary") },
        isChosen && { backgroundColor: theme.secondary },
        isActive && [styles.active, { outlineColor: theme.warning }],
        pressed && styles.pressed,
        !isOffered && styles.unavailable,
      ]}
    >
      <Typography
        numberOfLines={1}
        family={isChosen || isToday ? "SEMIBOLD" : "REGULAR"}
        style={[
          styles.capitalized,
          isNarrow && NARROW_TEXT,
          { color: getColor("black", "white") },
          isToday && { color: textColor(config, "secondary") },
          shownMark && { color: textColor(config, shownMark.color) },
          disc && { color: disc.text },
          isChosen && { color: theme.white },
        ]}
      >
        {text}
      </Typography>
      {shownMark?.hasDot && (
        <View style={[styles.dot, { backgroundColor: textColor(config, shownMark.color) }]} />
      )}
    </Pressable>
  );
}

/** In seven columns of a zoomed phone. */
export const NARROW_TEXT = { fontSize: 13 };

/**
 * The share of the mark's colour that is laid over the page background.
 */
const DISC_OPACITY = 1 / 8;

/**
 * The fill comes first because the text colour is worked out against it, not against the page.
 */
function discColors({ getColor }: TenantConfig, key: ThemeColorKey) {
  const fill = layered(getColor("background"), getColor(key), DISC_OPACITY);
  return { fill, text: readableOn(fill, getColor(key)) };
}

/**
 * The negative outline offset draws the keyboard outline inside the cell, so it doesn't reach over
 * its neighbours.
 */
const styles = StyleSheet.create({
  cell: { minHeight: 40, margin: space.xs, borderRadius: 8, alignItems: "center", justifyContent: "center" },
  narrow: { marginHorizontal: 0 },
  disc: { width: "100%", maxWidth: 40, marginHorizontal: 0, borderRadius: 20, alignSelf: "center" },
  dot: { position: "absolute", bottom: 5, width: 5, height: 5, borderRadius: 3 },
  // Months and days are written small in some languages.
  capitalized: { textTransform: "capitalize" },
  active: { outlineWidth: 2, outlineStyle: "solid", outlineOffset: -2 },
  pressed: { opacity: 0.7 },
  unavailable: { opacity: 0.35 },
});
