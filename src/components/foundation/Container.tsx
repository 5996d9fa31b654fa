import { useContext } from "react";
import { ScrollView, StyleSheet, View, type ViewProps } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { detailWidth } from "./detailWidth";
import { elementId } from "./elementId";
import { space } from "./spacing";
import { UnboundedScrollContext } from "./UnboundedScrollContext";

type ContainerProps = ViewProps & {
  scrollEnabled?: boolean;
  /** A bordered card in place of the page's insets. */
  light?: boolean;
  /** Of a page about one thing, which scrolls as a whole: no wider than one can read. */
  detail?: boolean;
};

/** The body of a page. */
export function Container({
  id,
  children,
  scrollEnabled = false,
  light = false,
  detail = false,
  style,
  ...rest
}: ContainerProps) {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const isInUnboundedScroll = useContext(UnboundedScrollContext);
  const isScrolling = scrollEnabled || detail;
  // What scrolls reaches the window's edge, and keeps its distance only at its end.
  const isScrolledThrough = isScrolling && isLarge && !light;
  const insets = light
    ? [styles.card, { borderColor: getColor("divider") }]
    : isLarge
      ? styles.largePage
      : styles.smallPage;

  return (
    <View
      {...elementId(id)}
      {...rest}
      style={[
        styles.box,
        { backgroundColor: getColor("background") },
        insets,
        isScrolledThrough && styles.scrolledThrough,
        style,
      ]}
    >
      {isScrolling ? (
        <ScrollView
          contentContainerStyle={isScrolledThrough && styles.end}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          {/* The page scrolls from its margins as well, so tabs and lists in it don't scroll by themselves. */}
          <UnboundedScrollContext value={detail || isInUnboundedScroll}>
            <View style={[detail && detailWidth, style]}>{children}</View>
          </UnboundedScrollContext>
        </ScrollView>
      ) : (
        children
      )}
    </View>
  );
}

/** Of a page in a frame that keeps the distances. */
export const WITHOUT_INSETS = { padding: 0, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 };

const styles = StyleSheet.create({
  box: { flex: 1, minHeight: 0 },
  card: { borderWidth: 0.5, borderStyle: "solid", borderRadius: 20, padding: space.md },
  // The frame of the focus reaches out of a field right below the header.
  largePage: { paddingHorizontal: space.xl, paddingTop: space.xs, paddingBottom: space.xl },
  smallPage: { padding: space.md },
  scrolledThrough: { paddingBottom: 0 },
  end: { paddingBottom: space.xl },
});
