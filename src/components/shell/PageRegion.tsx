import { type PropsWithChildren, useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { TenantType } from "#/core/tenant";
import { useAppLayout } from "./layoutContext";

/** On a small window a patient's page scrolls as a whole, lists and tabs included. */
export const pageScrollsAsOne = ({ isLarge, type }: { isLarge: boolean; type?: TenantType }) =>
  !isLarge && type === "patient";

/** The place of the page on show. */
export function PageRegion({ isSignedIn, children }: PropsWithChildren<{ isSignedIn: boolean }>) {
  const { pathname } = useAppLayout();
  const { isLarge } = useWindowSize();
  const { type } = useConfig();
  const scroller = useRef<ScrollView>(null);
  const isScroller = pageScrollsAsOne({ isLarge, type });

  // All pages share the one scroller, and each starts at its top.
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [pathname]);

  return (
    <Container
      role="main"
      id={isSignedIn ? undefined : "ui-applayout-container"}
      style={isSignedIn && styles.flush}
    >
      <UnboundedScrollContext value={isSignedIn && isScroller}>
        {isScroller ? (
          <ScrollView
            ref={scroller}
            scrollEnabled={isSignedIn}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={styles.filling}
            contentContainerStyle={isSignedIn ? styles.growing : styles.filling}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.filling, isSignedIn && styles.row]}>{children}</View>
        )}
      </UnboundedScrollContext>
    </Container>
  );
}

const styles = StyleSheet.create({
  flush: { padding: 0, paddingHorizontal: 0, paddingBottom: 0 },
  filling: { flex: 1, minHeight: 0 },
  growing: { flexGrow: 1, flexDirection: "row" },
  row: { flexDirection: "row" },
});
