/*
 * Shows slides in a horizontal list that moves on by a timer, with a row of dots to jump to one.
 * The timer and the dots only scroll the list; its scroll events then work out the current slide,
 * which marks a dot and restarts the timer. Swiping takes the same path, so the list's position is
 * the one source of what is current.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { elementId } from "./elementId";
import { SmallPressable } from "./SmallPressable";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { useReducedMotion } from "./useReducedMotion";

/**
 * The id is the key of both slide and dot, so it must be unique within the data. The title also
 * names the dot.
 */
export interface Slide {
  id: string;
  icon: ReactNode;
  title: string;
  description: string;
}

interface CarouselProps {
  id?: string;
  /** Milliseconds until the next slide. */
  speed?: number;
  data: Slide[];
}

/** Slides that go on by themselves, drawn in white on whatever holds them. */
export function Carousel({ id, speed = 5000, data }: CarouselProps) {
  const { theme } = useConfig();
  const { width } = useWindowSize();
  // Two slides fill the window's width: at 800 each is 400 wide, and slide 3 begins at offset
  // 1200. Scrolling and the reading of offsets both rely on this measure.
  const slideWidth = width / 2;
  const list = useRef<FlatList<Slide>>(null);
  const [current, setCurrent] = useState(0);
  // Just a counter whose change restarts the timer, even when the pressed dot is already the
  // current one and no scroll follows.
  const [presses, setPresses] = useState(0);
  // With reduced motion no timer is started; swiping and the dots still work.
  const isStill = useReducedMotion();

  const scrollTo = (index: number) => list.current?.scrollToOffset({ offset: index * slideWidth });
  // An effect event sees the latest slide, data and width, so the timer needn't restart when data
  // or width change.
  const advance = useEffectEvent(() => {
    // After the last slide it wraps round: with 4 slides, (3 + 1) % 4 is 0. Without data the
    // remainder would be NaN, hence the check.
    if (data.length > 0) scrollTo((current + 1) % data.length);
  });

  // A new slide and a press start the period over.
  useEffect(() => {
    if (isStill) return;
    const timer = setInterval(advance, speed);
    // Clears the old timer before the next one starts and on unmount, so two never run at once.
    return () => clearInterval(timer);
  }, [speed, current, presses, isStill]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // With 4 slides of 400 in a list 800 wide, the offset ends at 800. There 800 + 800 reaches
    // 1600 - 1, so slide 3 is current, although 800 / 400 gives 2. The 1 allows for fractions of a
    // point, and the offset must be above 0 so that slides which all fit start with the first.
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // More than one slide fits, so the last one never gets to the leading edge.
    const isAtEnd = contentOffset.x > 0 && contentOffset.x + layoutMeasurement.width >= contentSize.width - 1;
    // Elsewhere the nearest slide counts: offset 250 / 400 rounds to 1. A list pulled past its
    // start reports a negative offset, which is held at 0.
    setCurrent(isAtEnd ? data.length - 1 : Math.max(0, Math.round(contentOffset.x / slideWidth)));
  }

  return (
    <View {...elementId(id)} style={styles.box}>
      <FlatList
        ref={list}
        horizontal
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
        data={data}
        keyExtractor={(slide) => slide.id}
        renderItem={({ item }) => (
          <View style={[styles.slide, { width: slideWidth }]}>
            <View style={styles.icon}>{item.icon}</View>
            <Typography align="center" color="white" style={styles.title}>
              {item.title}
            </Typography>
            <Typography align="center" color="white" style={styles.description}>
              {item.description}
            </Typography>
          </View>
        )}
      />
      <View style={styles.dots}>
        {data.map(({ id: slideId, title }, index) => (
          <SmallPressable
            key={slideId}
            role="button"
            aria-label={title}
            aria-current={index === current}
            hitSlop={DOT_MARGIN}
            onPress={() => {
              // The dot doesn't mark itself; that follows from the scroll events.
              scrollTo(index);
              setPresses(presses + 1);
            }}
            style={({ pressed }) => [
              styles.dot,
              { backgroundColor: theme.white },
              index === current ? styles.currentDot : styles.otherDot,
              pressed && styles.pressed,
            ]}
          />
        ))}
      </View>
    </View>
  );
}

/** As far as the next dot and the edge of their row. */
const DOT_MARGIN = { top: 17, bottom: 17, left: 5, right: 5 };

/**
 * The current dot is told apart by width as well as by opacity, 20 against 10.
 */
const styles = StyleSheet.create({
  box: { flex: 1 },
  slide: { alignItems: "center", justifyContent: "center" },
  icon: { marginBottom: space.xl },
  title: { fontSize: 34, fontFamily: "BOLD", marginBottom: space.md },
  description: { fontSize: 24, opacity: 0.8, width: "70%" },
  dots: { flexDirection: "row", justifyContent: "center", paddingVertical: space.md, marginTop: space.xl },
  dot: { height: 10, borderRadius: 5, marginHorizontal: space.sm },
  currentDot: { width: 20 },
  otherDot: { width: 10, opacity: 0.5 },
  pressed: { opacity: 0.2 },
});
