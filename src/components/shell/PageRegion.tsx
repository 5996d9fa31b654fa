import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Container, WITHOUT_INSETS } from "#/components/foundation/Container";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { hasControls } from "#/platform/hasControls";
import { pageFocus } from "#/platform/pageFocus";
import { useHeader } from "./headerContext";
import { useAppLayout } from "./layoutContext";

/**
 * The place of the page on show. On a small window a patient's page scrolls as a whole, lists and tabs included;
 * else it fills the window. The same elements stand around it either way: a turned phone keeps what is typed.
 */
export function PageRegion({ isSignedIn, children }: PropsWithChildren<{ isSignedIn: boolean }>) {
  const { pathname } = useAppLayout();
  const { isLarge } = useWindowSize();
  const { type } = useConfig();
  const { title } = useHeader();
  const scroller = useRef<ScrollView>(null);
  const [isBare, setIsBare] = useState(false);
  const titledPath = useRef<string>(undefined);
  const isScroller = isSignedIn && !isLarge && type === "patient";

  // All pages share the one scroller, and each starts at its top.
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [pathname]);

  // Not before the new page has its title, which a screen reader then says.
  useEffect(() => {
    if (!title || titledPath.current === pathname) return;
    if (titledPath.current) pageFocus.restore();
    titledPath.current = pathname;
  }, [title, pathname]);

  return (
    <Container
      role="main"
      aria-label={title}
      id={isSignedIn ? undefined : "ui-applayout-container"}
      style={isSignedIn ? WITHOUT_INSETS : styles.scrolledThrough}
    >
      <UnboundedScrollContext value={isScroller}>
        <ScrollView
          ref={scroller}
          // A page that is only read has nothing else from which the keyboard could scroll it.
          tabIndex={isScroller && isBare ? 0 : undefined}
          onContentSizeChange={() => setIsBare(!hasControls(scroller.current?.getScrollableNode()))}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.filling}
          contentContainerStyle={[isScroller ? styles.growing : styles.filling, isSignedIn && styles.row]}
        >
          {children}
        </ScrollView>
      </UnboundedScrollContext>
    </Container>
  );
}

const styles = StyleSheet.create({
  /** What scrolls in it is cut off by the header and the window alone. */
  scrolledThrough: { paddingTop: 0, paddingBottom: 0 },
  filling: { flex: 1, minHeight: 0 },
  growing: { flexGrow: 1 },
  row: { flexDirection: "row" },
});
