import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { PressableBox, type PressableBoxProps } from "./PressableBox";
import { space } from "./spacing";
import { tint } from "./tint";

export type BadgeProps = Omit<PressableBoxProps, "children" | "style"> & {
  /** A text or a number in the badge's look, or a node as it is. */
  value?: ReactNode;
  status?: ThemeColorKey;
  type?: "solid" | "outline" | "bulk" | "clear";
  textStyle?: StyleProp<TextStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export function Badge({
  value,
  status = "primary",
  type = "solid",
  textStyle,
  badgeStyle,
  containerStyle,
  ...rest
}: BadgeProps) {
  const { getColor } = useConfig();
  const color = getColor(status);
  const solidText = status === "disabled" ? getColor("black", "white") : getColor("white", "black");
  const look = {
    solid: { fill: color, border: color, text: solidText },
    outline: { fill: "transparent", border: color, text: color },
    bulk: { fill: tint(color, "20", "2"), border: "transparent", text: color },
    clear: { fill: "transparent", border: "transparent", text: color },
  }[type];
  const isText = typeof value === "string" || typeof value === "number";

  return (
    <View style={[styles.container, containerStyle]}>
      <PressableBox
        hitSlop={12}
        {...rest}
        style={[styles.pill, { backgroundColor: look.fill, borderColor: look.border }, badgeStyle]}
        pressedStyle={styles.pressed}
      >
        {isText ? (
          <Text numberOfLines={1} style={[styles.text, { color: look.text }, textStyle]}>
            {value}
          </Text>
        ) : (
          value
        )}
      </PressableBox>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: "center", maxWidth: "100%" },
  pill: {
    height: 24,
    minWidth: 24,
    paddingHorizontal: space.sm,
    borderRadius: 9999,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  pressed: { opacity: 0.7 },
  text: { fontFamily: "MEDIUM", fontSize: 16, lineHeight: 20, paddingHorizontal: space.sm },
});
