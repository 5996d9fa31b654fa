/*
 * Draws a centred bar of the header's height with the tenant's logo or the application's emblem.
 * The configured title joins only the emblem.
 */
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { HEADER_HEIGHT } from "./headerHeight";
import { TenantLogo, useHasTenantLogo } from "./TenantLogo";

/** Says whose portal it is while nobody is signed in. */
export function TitleBar() {
  const { title } = useConfig();
  const hasLogo = useHasTenantLogo();
  return (
    <View role="banner" style={styles.bar}>
      <TenantLogo size={36} color="white" />
      {!hasLogo && (
        <Typography numberOfLines={1} family="SEMIBOLD" style={styles.title}>
          {title}
        </Typography>
      )}
    </View>
  );
}

/**
 * The title may shrink, so a long one is cut to its single line instead of pushing the emblem out
 * of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    height: HEADER_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.md,
    paddingHorizontal: space.xl,
  },
  title: { color: "white", fontSize: 24, lineHeight: 30, flexShrink: 1 },
});
