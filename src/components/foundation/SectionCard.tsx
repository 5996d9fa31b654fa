/*
 * Draws a bordered box with a title and icon above content that scrolls, or a large faded icon and
 * a message if there are no children. The window's width alone decides between the compact and the
 * roomy look, which differ in corners, bottom margin and title size.
 */
import { Children, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Icon, type IconName } from "#/icons/Icon";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { textColor } from "./textColor";

/**
 * Inclusive: a window 1024 wide is still compact, one of 1025 is roomy.
 */
const COMPACT_WIDTH = 1024;

interface SectionCardProps {
  title: string;
  iconTitle?: IconName;
  /**
   * Used, like `LabelTextEmpty`, only while there are no children.
   */
  iconEmpty?: IconName;
  LabelTextEmpty?: string;
  /**
   * Counted with `Children.toArray`, which drops null, undefined and booleans, so a child whose
   * condition fails counts as none. A component that itself renders nothing still counts as
   * content and keeps the message away.
   */
  children?: ReactNode;
}

/** A titled box that scrolls its content, or says that there is none. */
export function SectionCard({ title, iconTitle, iconEmpty, LabelTextEmpty, children }: SectionCardProps) {
  const config = useConfig();
  const { theme, getColor } = config;
  const isCompact = useWindowSize().width <= COMPACT_WIDTH;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      style={[
        styles.box,
        { backgroundColor: theme.grey0, borderColor: getColor("grey2", "divider") },
        isCompact ? styles.compact : styles.roomy,
      ]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.header}>
        <Typography
          role="heading"
          family="MEDIUM"
          color="primary"
          size={isCompact ? "md" : "lg"}
          style={styles.title}
        >
          {title}
        </Typography>
        <Icon name={iconTitle} size={20} color={textColor(config, "secondary")} />
      </View>
      {Children.toArray(children).length > 0 ? (
        <View style={styles.body}>{children}</View>
      ) : (
        <View style={styles.empty}>
          <Icon name={iconEmpty} size={90} color={theme.primary} style={styles.faded} />
          <Typography color="primary" align="center">
            {LabelTextEmpty}
          </Typography>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * `flexGrow` on the scroll content lets it fill a box taller than itself; without it the empty
 * message would sit at the top instead of the middle.
 */
const styles = StyleSheet.create({
  box: { flex: 1, borderWidth: 0.5 },
  compact: { borderRadius: 12, marginBottom: space.sm },
  roomy: { borderRadius: 20, marginBottom: space.xxl },
  content: { flexGrow: 1, padding: space.md, gap: space.md },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.md },
  title: { flexShrink: 1 },
  body: { flexGrow: 1 },
  empty: { flexGrow: 1, alignItems: "center", justifyContent: "center", margin: 50, gap: space.sm },
  faded: { opacity: 0.2 },
});
