import { Pressable, StyleSheet } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Icon } from "#/icons/Icon";
import type { Breadcrumb } from "./crumbsOf";
import { useHeader } from "./headerContext";
import { useAppLayout } from "./layoutContext";

/** The page's name on a small window; a press shows where else one can go. */
export function PageHeading({ crumbs, color }: { crumbs: Breadcrumb[]; color: string }) {
  const { title } = useHeader();
  const { setIsSidebarOpen } = useAppLayout();
  const current = crumbs.at(-1);
  return (
    <Pressable role="button" onPress={() => setIsSidebarOpen(true)} style={styles.area}>
      {current?.icon && <Icon name={current.icon} size={20} color={color} />}
      <Typography
        numberOfLines={2}
        // Two lines must find room in the bar however large the texts are.
        maxFontSizeMultiplier={1.2}
        size="lg"
        family="SEMIBOLD"
        align="center"
        style={[styles.text, { color }]}
      >
        {title || current?.label || crumbs[0]?.label}
      </Typography>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    minWidth: 0,
    height: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.md,
  },
  text: { flexShrink: 1 },
});
