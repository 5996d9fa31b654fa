import { type ReactNode, useContext, useEffect, useRef, useState } from "react";
import { Keyboard, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { pageTurn } from "#/components/dictation/pageTurn";
import { elementId } from "#/components/foundation/elementId";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { TabBar } from "./TabBar";
import { TabMenu } from "./TabMenu";
import { TabPage } from "./TabPage";
import { TabPager, type TabPagerHandle } from "./TabPager";

type TabsProps = Omit<ViewProps, "id" | "style"> & {
  id?: string;
  /** Translation key of each tab's label → its page. */
  items: Record<string, ReactNode>;
  activeTab?: string;
  /** Each page scrolls by itself. */
  scrollEnabled?: boolean;
  /** On a small window the pages can be swiped. */
  horizontalScroll?: boolean;
  /** Pages once opened stay as they were left. */
  keepsPages?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The most tabs that a small window shows side by side. */
const MOST_IN_SMALL_BAR = 3;
/** Narrower ones would cut their words. */
const NARROWEST_TAB = 100;

export function Tabs({
  id,
  items,
  activeTab,
  scrollEnabled = false,
  horizontalScroll = true,
  keepsPages = false,
  style,
  ...rest
}: TabsProps) {
  const { isLarge, width } = useWindowSize();
  const isInUnboundedScroll = useContext(UnboundedScrollContext);
  const pager = useRef<TabPagerHandle>(null);
  const keys = Object.keys(items);
  const activeIndex = activeTab === undefined ? -1 : keys.indexOf(activeTab);
  const [selected, setSelected] = useState(Math.max(0, activeIndex));
  const [pageWidth, setPageWidth] = useState(0);
  const current = Math.min(selected, Math.max(0, keys.length - 1));

  function select(index: number) {
    setSelected(index);
    pager.current?.scrollTo(index);
  }

  function turnTo(index: number) {
    // It would go on writing in the page that is no longer seen.
    Keyboard.dismiss();
    select(index);
  }

  useEffect(() => {
    if (activeIndex >= 0) select(activeIndex);
  }, [activeTab, keys.join("\n")]);

  // A turned phone stays on the page that the user has gone to since.
  useEffect(() => pager.current?.scrollTo(current), [isLarge, pageWidth, horizontalScroll]);

  // Settled once: a turned device must keep what is typed in the pages.
  const [isSwiped] = useState(!isLarge && horizontalScroll && !isInUnboundedScroll);
  const isFlat = isInUnboundedScroll;
  const currentKey = keys[current];
  useEffect(() => pageTurn.announce, [currentKey]);
  const [opened, setOpened] = useState([currentKey]);
  if (!opened.includes(currentKey)) setOpened([...opened, currentKey]);
  const drawn = keepsPages ? keys.filter((key) => opened.includes(key)) : [currentKey];
  const hasRoom = isLarge || keys.length <= Math.min(MOST_IN_SMALL_BAR, width / NARROWEST_TAB);
  const Header = hasRoom ? TabBar : TabMenu;

  return (
    <View
      {...rest}
      {...elementId(id)}
      style={[styles.container, !isFlat && styles.filling, { gap: isLarge ? 20 : 10 }, style]}
    >
      <Header id={id} labelKeys={keys} current={current} onSelect={turnTo} />
      {isSwiped ? (
        <TabPager
          ref={pager}
          pages={items}
          current={current}
          onSwipe={setSelected}
          onWidth={setPageWidth}
          scrollEnabled={scrollEnabled}
        />
      ) : (
        drawn.map((key) => (
          <TabPage
            key={key}
            id={isFlat && id ? `${id}-page-${keys.indexOf(key)}` : undefined}
            labelKey={key}
            scrollEnabled={scrollEnabled}
            isFlat={isFlat}
            isBehind={key !== currentKey}
          >
            {items[key]}
          </TabPage>
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { minHeight: 100 },
  filling: { flex: 1 },
});
