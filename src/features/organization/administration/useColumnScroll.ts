import { useRef, useState } from "react";
import type { ScrollView } from "react-native";

/** For columns that scroll sideways: takes them on by whole columns, where some are out of sight. */
export function useColumnScroll(columnWidth: number) {
  const view = useRef<ScrollView>(null);
  const [offset, setOffset] = useState(0);
  const [shown, setShown] = useState(0);
  const [whole, setWhole] = useState(0);

  const step = Math.max(columnWidth, shown - (shown % columnWidth));
  const scrollBy = (distance: number) => () => view.current?.scrollTo({ x: offset + distance });
  // The browser rounds where it scrolls to.
  const rest = whole - shown - offset;
  return {
    isNeeded: shown > 0 && whole > shown + 1,
    onBack: offset > 1 ? scrollBy(-step) : undefined,
    onForth: rest > 1 ? scrollBy(step) : undefined,
    viewProps: {
      ref: view,
      scrollEventThrottle: 100,
      onScroll: ({ nativeEvent }: { nativeEvent: { contentOffset: { x: number } } }) =>
        setOffset(nativeEvent.contentOffset.x),
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { width: number } } }) =>
        setShown(nativeEvent.layout.width),
      onContentSizeChange: setWhole,
    },
  };
}
