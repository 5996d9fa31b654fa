/*
 * Places the header and page next to the sidebar and moves them right when a signed-in user opens
 * it on a window that isn't large. One flag, isPushedAside, drives both the slide and the inert
 * props, so the two can't disagree. The left padding comes separately from useSidebarInset.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";
import { inertProps } from "#/platform/inertProps";
import { useAppLayout } from "./layoutContext";
import { SIDEBAR_WIDTH } from "./sidebarWidths";
import { useSidebarInset } from "./useSidebarInset";

/** Header and page beside the sidebar; on a small window they make way for it. */
export function ContentColumn({ isSignedIn, children }: PropsWithChildren<{ isSignedIn: boolean }>) {
  const { isSidebarOpen } = useAppLayout();
  const { isLarge } = useWindowSize();
  const paddingLeft = useSidebarInset();
  const isPushedAside = isSignedIn && isSidebarOpen && !isLarge;
  // The initializer runs once, so a column first drawn with the sidebar open starts at its shifted
  // place without sliding there.
  const [offset] = useState(() => new Animated.Value(isPushedAside ? SIDEBAR_WIDTH : 0));

  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: isPushedAside ? SIDEBAR_WIDTH : 0,
      duration: 100,
      useNativeDriver: HAS_ANIMATION_DRIVER,
    });
    slide.start();
    // A quick toggle stops the running slide before the next one starts from wherever the column
    // then is.
    return () => slide.stop();
  }, [isPushedAside, offset]);

  return (
    <Animated.View
      {...inertProps(isPushedAside)}
      style={[styles.column, { paddingLeft, transform: [{ translateX: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ column: { flex: 1, minHeight: 0 } });
