import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { choiceProps } from "#/components/foundation/choiceProps";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";

export interface TabHeaderProps {
  id?: string;
  /** Translation keys. */
  labelKeys: string[];
  current: number;
  onSelect: (index: number) => void;
}

const MIN_TAB_WIDTH = 240;

/** Of the longer line when a label takes two, for which a phone's tab needs room; short ones can be pressed all the same. */
function lettersOf(label: string) {
  const words = label.split(/\s+/);
  const longerLines = words.map((_, index) =>
    Math.max(words.slice(0, index).join(" ").length, words.slice(index).join(" ").length),
  );
  return Math.max(8, Math.min(...longerLines));
}

/** The tabs side by side. On a wide window they scroll where each would be too narrow; the few of a phone take two lines. */
export function TabBar({ id, labelKeys, current, onSelect }: TabHeaderProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const [width, setWidth] = useState(0);
  const isNarrow = width > 0 && width / labelKeys.length < MIN_TAB_WIDTH;
  const isScrolling = isLarge && isNarrow;
  const strip = useRef<ScrollView>(null);
  const places = useRef<{ x: number; width: number }[]>([]);

  // A tab that the caller or a swipe chose may lie outside the strip.
  useEffect(() => {
    const place = places.current[current];
    if (isScrolling && place) strip.current?.scrollTo({ x: place.x - (width - place.width) / 2 });
  }, [isScrolling, current, width]);

  const line = { borderColor: theme.divider };

  const tabs = labelKeys.map((key, index) => {
    const isCurrent = index === current;
    return (
      <View
        key={key}
        onLayout={({ nativeEvent }) => {
          places.current[index] = nativeEvent.layout;
        }}
        style={[
          isScrolling ? styles.natural : styles.sharing,
          !isLarge && { flexGrow: lettersOf(t(key)) },
          index > 0 && [styles.divided, line],
        ]}
      >
        <Button
          id={`${key}${index}`}
          {...choiceProps("tab", isCurrent, () => onSelect(index))}
          size="sm"
          // The bar cuts off what lies beyond its edges, but could be scrolled to it.
          hitSlop={0}
          title={t(key)}
          titleProps={{ numberOfLines: isLarge ? 1 : 2 }}
          color={isCurrent ? "primary" : "white"}
          containerStyle={styles.natural}
          buttonStyle={[
            styles.tab,
            !isLarge && styles.slim,
            { outlineColor: isCurrent ? "white" : theme.primary },
            !isCurrent && { backgroundColor: getColor("white", "background") },
          ]}
          titleStyle={[styles.title, !isCurrent && { color: getColor("black", "white") }]}
        />
      </View>
    );
  });

  return (
    <View
      testID={id && `${id}-tabbar`}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.bar, line]}
    >
      <ScrollView
        role="tablist"
        ref={strip}
        horizontal
        scrollEnabled={isScrolling}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isScrolling ? styles.atLeastWhole : styles.whole}
      >
        {tabs}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderWidth: 0.5, borderRadius: 4, overflow: "hidden" },
  whole: { width: "100%" },
  atLeastWhole: { minWidth: "100%" },
  natural: { flexGrow: 1, flexShrink: 1 },
  sharing: { flex: 1 },
  divided: { borderLeftWidth: 0.5 },
  // The bar would cut off the outline of the tab that has the focus.
  tab: { flexGrow: 1, minHeight: 40, borderWidth: 0, borderRadius: 0, outlineOffset: -5 },
  slim: { paddingHorizontal: space.sm },
  title: { fontFamily: "SEMIBOLD", fontSize: 15 },
});
