import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { inertProps } from "#/platform/inertProps";
import { TabPage } from "./TabPage";

export interface TabPagerHandle {
  scrollTo: (index: number) => void;
}

interface TabPagerProps {
  ref: Ref<TabPagerHandle>;
  pages: Record<string, ReactNode>;
  current: number;
  /** The page that now fills most of the window. */
  onSwipe: (index: number) => void;
  onWidth: (width: number) => void;
  scrollEnabled: boolean;
}

/** Pages side by side, between which the user swipes. */
export function TabPager({ ref, pages, current, onSwipe, onWidth, scrollEnabled }: TabPagerProps) {
  const list = useRef<FlatList<string>>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  /** Where a pressed tab is taking the pager; the pages on the way there aren't chosen. */
  const destination = useRef<number>(undefined);
  const offset = useRef(0);
  const { width, height } = size;

  useImperativeHandle(ref, () => ({
    scrollTo: (index) => {
      if (!width) return;
      const target = index * width;
      if (Math.abs(offset.current - target) < 1) return;
      destination.current = index;
      list.current?.scrollToOffset({ offset: target, animated: true });
    },
  }));

  // A pager that was laid out anew shows the same page as before.
  useEffect(() => {
    if (width) list.current?.scrollToOffset({ offset: current * width, animated: false });
  }, [width]);

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setSize({ width: layout.width, height: layout.height });
    onWidth(layout.width);
  }

  function follow({ contentOffset, layoutMeasurement }: NativeScrollEvent) {
    offset.current = contentOffset.x;
    // A turned device moves the pages too, before they have their new width.
    if (!width || Math.abs(layoutMeasurement.width - width) >= 1) return;
    const index = Math.round(contentOffset.x / width);
    if (destination.current === undefined) {
      if (index !== current) onSwipe(index);
    } else if (index === destination.current) {
      destination.current = undefined;
    }
  }

  return (
    <FlatList
      ref={list}
      horizontal
      pagingEnabled
      // The arrow keys swipe too.
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={1}
      data={Object.keys(pages)}
      extraData={[pages, size, current]}
      keyExtractor={(key) => key}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      onLayout={measure}
      onTouchStart={() => {
        destination.current = undefined;
      }}
      // The list's own `onScroll` also tells of the pager around this one.
      renderScrollComponent={(props) => (
        <ScrollView
          {...props}
          onScroll={(event) => {
            props.onScroll?.(event);
            follow(event.nativeEvent);
          }}
        />
      )}
      scrollEventThrottle={16}
      style={styles.pager}
      renderItem={({ item: key, index }) => (
        // The keyboard and screen readers would stray into the pages beside the one on show.
        <View {...inertProps(index !== current)} style={[{ width }, scrollEnabled && { height }]}>
          <TabPage labelKey={key} scrollEnabled={scrollEnabled}>
            {pages[key]}
          </TabPage>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
