/*
 * Shows the current page's icon and name as a heading whose press opens the sidebar. The name
 * comes from the shared header state if one is set there, else from the breadcrumbs.
 */
import { Pressable, StyleSheet, View } from "react-native";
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
  // The last crumb may lack a label and icon, as for a record's id: without a title, /patients/123
  // then shows the label of /patients and no icon. An empty list leaves only the title to show.
  const current = crumbs.at(-1);
  return (
    <View role="heading" aria-level={1} style={styles.area}>
      <Pressable role="button" onPress={() => setIsSidebarOpen(true)} style={styles.button}>
        {current?.icon && <Icon name={current.icon} size={20} color={color} />}
        <Typography
          numberOfLines={2}
          size="lg"
          family="SEMIBOLD"
          align="center"
          style={[styles.text, { color }]}
        >
          {title || current?.label || crumbs[0]?.label}
        </Typography>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, minWidth: 0, alignSelf: "stretch" },
  button: {
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.md,
  },
  text: { flexShrink: 1 },
});
