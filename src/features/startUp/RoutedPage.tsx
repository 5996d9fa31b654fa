/*
 * Frames whatever page the router has chosen: Slot draws it inside PromptPages, which sits inside
 * an error boundary keyed by the path. The toast and the update notice are siblings of the page,
 * outside that boundary, so an error caught there leaves them standing.
 */
import { Slot, usePathname } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { useKeyboardPadding } from "#/components/foundation/useKeyboardPadding";
import { AppToast } from "#/components/shell/AppToast";
import { AppUpdateNotice } from "#/components/shell/AppUpdateNotice";
import { useConfig } from "#/core/hooks/useConfig";
import { keepAppFiles } from "#/platform/appFiles";
import { PromptPages } from "./PromptPages";

/** The page of the current address, with what lies over every page. */
export function RoutedPage() {
  const pathname = usePathname();
  const { getColor } = useConfig();
  // Both belong on the same view: the hook gets that view's layout and answers with its padding.
  const { onLayout, paddingBottom } = useKeyboardPadding();

  useEffect(keepAppFiles, []);

  return (
    <>
      <View
        onLayout={onLayout}
        style={[styles.page, { paddingBottom, backgroundColor: getColor("background") }]}
      >
        <AppErrorBoundary resetKey={pathname}>
          <PromptPages>
            <Slot />
          </PromptPages>
        </AppErrorBoundary>
      </View>
      <View style={styles.overlay}>
        <AppToast />
      </View>
      <AppUpdateNotice />
    </>
  );
}

/**
 * With box-none the overlay itself takes no touches, only its children do, so the page beneath
 * stays usable.
 */
const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  overlay: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 99999,
    elevation: 99999,
    pointerEvents: "box-none",
  },
});
