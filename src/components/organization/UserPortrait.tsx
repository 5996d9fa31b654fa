/*
 * Draws a user icon on a round disc in a tint of the configured primary colour.
 */
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";

/** Stands for a user's picture. */
export function UserPortrait({ size }: { size: number }) {
  const { getColor } = useConfig();
  return (
    <View style={[styles.circle, { backgroundColor: tint(getColor("primary"), "20") }]}>
      <Icon name="user-circle" size={size} color={getColor("primary", "white")} />
    </View>
  );
}

/**
 * The padding makes the disc larger than the icon's `size`, and the oversized radius keeps it
 * round. Centring stops it from stretching across its parent.
 */
const styles = StyleSheet.create({ circle: { alignSelf: "center", borderRadius: 999, padding: space.lg } });
