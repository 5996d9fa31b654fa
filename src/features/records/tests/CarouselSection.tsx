/*
 * Lays sections out in a horizontal row that snaps from page to page, under one heading that names
 * the page in view. Scrolling reports the offset, from which the current index and so the title
 * are derived.
 */
import { type ReactNode, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useWindowSize } from "#/core/hooks/useWindowSize";

interface CarouselSectionProps {
  /**
   * A section is known by its place alone, so the same one may be listed more than once.
   */
  sections: readonly { title: string; component: ReactNode }[];
}

/** Titled sections beside each other, one to a screen. */
export function CarouselSection({ sections }: CarouselSectionProps) {
  const { width } = useWindowSize();
  const [current, setCurrent] = useState(0);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Rounding switches the title halfway: at a width of 400, an offset of 190 gives page 0 and
    // one of 210 gives page 1.
    const page = Math.round(nativeEvent.contentOffset.x / width);
    // Bouncing past either end would give a page that doesn't exist, such as -1. Without sections
    // the index becomes -1 and the title undefined.
    setCurrent(Math.min(Math.max(page, 0), sections.length - 1));
  }

  return (
    <View style={styles.carousel}>
      <Typography role="heading" family="BOLD" color="primary" size="lg">
        {sections[current]?.title}
      </Typography>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
      >
        {sections.map(({ component }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a section is known by its place
          <View key={index} style={[styles.page, { width }]}>
            {component}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { gap: space.md },
  page: { justifyContent: "center", paddingRight: "10%" },
});
