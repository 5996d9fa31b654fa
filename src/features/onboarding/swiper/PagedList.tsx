/*
 * Lays its children side by side, each as wide as a page, and keeps the list's offset and the
 * context's current page in step. Scrolling feeds scrollX and, through useScrollRest, the page
 * number; a changed width sends the list back to its page.
 */
import { Children, type PropsWithChildren, useEffect } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";
import { useScrollRest } from "#/platform/useScrollRest";
import { useOnboarding } from "./OnboardingProvider";

type Props = PropsWithChildren<{ scrollEnabled?: boolean; scrollEventThrottle: number }>;

/** A horizontal list that snaps to whole pages, one a child. */
export function PagedList({ children, ...listProps }: Props) {
  const { list, pageWidth, scrollX, currentPage, setCurrentPage } = useOnboarding();
  // An offset of 700 with pages 360 wide gives 1.94, so page 2. A width still at 0 makes 0 / 0,
  // which is NaN, and falls back to page 0.
  const rest = useScrollRest((offset) => setCurrentPage(Math.round(offset / pageWidth) || 0));

  // A turned or resized window has pages of another width, and the old offset lies between two of them.
  useEffect(() => {
    // The first page starts at 0 whatever the width. The current page is left out of the
    // dependencies, or this jump would cut short the animated scroll of each page turn.
    if (currentPage > 0) list.current?.scrollTo({ x: currentPage * pageWidth, animated: false });
  }, [pageWidth]);

  return (
    <Animated.ScrollView
      ref={list}
      horizontal
      pagingEnabled
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.pages}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver: HAS_ANIMATION_DRIVER,
        listener: rest.onScroll,
      })}
      onMomentumScrollEnd={rest.onMomentumScrollEnd}
      {...listProps}
    >
      {Children.map(children, (page, index) => (
        <View aria-hidden={index !== currentPage} style={[styles.page, { width: pageWidth }]}>
          {page}
        </View>
      ))}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  pages: { minHeight: "100%" },
  page: { flexGrow: 1 },
});
