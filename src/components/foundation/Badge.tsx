/*
 * Draws a small pill around a text, a number or a node, pressable through the props it passes on
 * to `PressableBox`. `status` picks the colour, and `type` decides how that colour is spread over
 * fill, border and text.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { PressableBox, type PressableBoxProps } from "./PressableBox";
import { inkOn } from "./readable";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { hintColor, textColor, textOnTint } from "./textColor";
import { tint } from "./tint";

/**
 * `style` is split in two: `badgeStyle` reaches the pill and `containerStyle` the box that places
 * it among its neighbours.
 */
export type BadgeProps = Omit<PressableBoxProps, "children" | "style"> & {
  /** A text or a number in the badge's look, or a node as it is. */
  value?: ReactNode;
  status?: ThemeColorKey;
  /** Stands before the text, in its colour. */
  sign?: (color: string) => ReactNode;
  type?: "solid" | "outline" | "bulk" | "clear";
  /**
   * Has no effect on a node given as `value`, which brings its own look.
   */
  textStyle?: StyleProp<TextStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export function Badge({
  value,
  status = "primary",
  type = "solid",
  sign,
  textStyle,
  badgeStyle,
  containerStyle,
  ...rest
}: BadgeProps) {
  const config = useConfig();
  const color = config.getColor(status);
  const text = status === "disabled" ? hintColor(config) : textColor(config, status);
  // A solid badge derives its text colour from its fill, to stay readable on it. The others show
  // little or none of the fill, so their text takes a colour meant for the page or for a tint.
  const look = {
    solid: { fill: color, border: color, text: inkOn(color) },
    outline: { fill: "transparent", border: text, text },
    bulk: { fill: tint(color, "20", "2"), border: "transparent", text: textOnTint(config, status) },
    clear: { fill: "transparent", border: "transparent", text },
  }[type];
  // Checked by type and not by truth, so that a count of 0 is still drawn.
  const isText = typeof value === "string" || typeof value === "number";

  return (
    <View style={[styles.container, containerStyle]}>
      <PressableBox
        hitSlop={12}
        {...rest}
        style={[
          styles.pill,
          { backgroundColor: look.fill, borderColor: look.border },
          sign && styles.signed,
          badgeStyle,
        ]}
        pressedStyle={styles.pressed}
      >
        {sign?.(look.text)}
        {isText ? (
          <Typography numberOfLines={2} align="center" style={[styles.text, { color: look.text }, textStyle]}>
            {value}
          </Typography>
        ) : (
          value
        )}
      </PressableBox>
    </View>
  );
}

/**
 * One line is 20 high, 22 with its borders, and is raised to 24; a radius of 14 exceeds half of
 * that, so the ends are round. Two lines make 42, where the same radius just rounds the corners.
 */
const styles = StyleSheet.create({
  container: { alignSelf: "center", maxWidth: "100%" },
  pill: {
    // Large letters need more.
    minHeight: 24,
    minWidth: 24,
    paddingHorizontal: space.sm,
    // Round ends of one line, and corners that leave two their room.
    borderRadius: 14,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  signed: { flexDirection: "row", paddingLeft: space.md },
  pressed: { opacity: 0.7 },
  text: { fontFamily: "MEDIUM", fontSize: 16, lineHeight: 20, paddingHorizontal: space.sm },
});
