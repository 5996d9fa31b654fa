/*
 * Centres an icon of the theme's primary colour in a rounded square, on a background tinted from
 * the primary colour.
 */
import { StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon, type IconName } from "#/icons/Icon";
import { iconSize, TILE_SIDE } from "./iconSizes";
import { tint } from "./tint";

/** A record's icon on a tinted square. */
export function IconTile({ icon }: { icon: IconName }) {
  const { theme, getColor } = useConfig();
  return (
    <View style={[styles.tile, { backgroundColor: tint(getColor("primary"), "15") }]}>
      <Icon name={icon} size={iconSize.inTile} color={theme.primary} />
    </View>
  );
}

/**
 * Only what is the same for each tile; the background depends on the config and is added while
 * drawing.
 */
const styles = StyleSheet.create({
  tile: {
    width: TILE_SIDE,
    height: TILE_SIDE,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
  },
});
