/*
 * Draws a round, pressable icon with an accessible name, an enlarged touch area and a tinted
 * background while pressed. The circle, its touch margin and the icon all follow from the one size
 * given. Children are drawn after the icon within the same pressable, so a press on them counts as
 * a press on the button.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { tint } from "#/components/foundation/tint";
import { touchMargin } from "#/components/foundation/touchMargin";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon, type IconName } from "#/icons/Icon";
import { iconLabel } from "#/icons/iconLabel";

interface HeaderButtonProps {
  id?: string;
  icon: IconName;
  /** Of the icon. */
  size?: number;
  color: string;
  /** The accessible name, where the icon's own doesn't fit. */
  label?: string;
  /**
   * Left undefined for a button that opens nothing, so no expanded state is announced.
   */
  isExpanded?: boolean;
  iconStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
  /** Lies over the icon, or takes its place. */
  children?: ReactNode;
}

const DIAMETER = 32;

/** One of the round controls of the header. */
export function HeaderButton({
  id,
  icon,
  size = 24,
  color,
  label,
  isExpanded,
  iconStyle,
  onPress,
  children,
}: HeaderButtonProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  // The circle never gets smaller than 32 but grows with a larger icon: size 24 gives 32, size 36
  // gives 36.
  const diameter = Math.max(DIAMETER, size);
  return (
    <SmallPressable
      {...elementId(id)}
      role="button"
      aria-label={label ?? iconLabel(t, icon)}
      aria-expanded={isExpanded}
      hitSlop={touchMargin(diameter)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.circle,
        { width: diameter, height: diameter },
        pressed && { backgroundColor: tint(getColor("secondary"), "20") },
      ]}
    >
      <Icon name={icon} size={size} color={color} style={iconStyle} />
      {children}
    </SmallPressable>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center", borderRadius: 9999 },
});
