/*
 * Draws a round button with nothing but an icon in it, so the label is what a screen reader
 * announces.
 */
import { Pressable, StyleSheet } from "react-native";
import { tint } from "#/components/foundation/tint";
import { Icon, type IconName } from "#/icons/Icon";
import { useStartColors } from "./useStartColors";

interface Props {
  icon: IconName;
  label: string;
  color: string;
  /** Absent for a control that stands on the page's own ground. */
  background?: string;
  /** Points the icon the other way. */
  isTurned?: boolean;
  onPress: () => void;
}

export function RoundControl({ icon, label, color, background, isTurned = false, onPress }: Props) {
  const { accent } = useStartColors();

  // Without a background the colour is undefined and the ground shows through, until a press tints
  // it.
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.control,
        { backgroundColor: pressed ? tint(accent, "20") : background },
      ]}
    >
      <Icon name={icon} size={28} color={color} style={isTurned && styles.turned} />
    </Pressable>
  );
}

/**
 * A radius of half the width makes the circle. The half turn lets one arrow icon serve for both
 * directions.
 */
const styles = StyleSheet.create({
  control: { width: 52, height: 52, borderRadius: 26, alignItems: "center", justifyContent: "center" },
  turned: { transform: [{ rotate: "180deg" }] },
});
