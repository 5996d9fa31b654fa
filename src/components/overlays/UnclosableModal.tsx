/*
 * Lays its children over a darkened screen in a `ModalWindow`, to which it hands `show` but no way
 * to close. They sit in a scroll view, so content higher than the screen can still be reached.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { ModalWindow } from "./ModalWindow";

/** Stays until its caller hides it; the content has to offer the way out. */
export function UnclosableModal({ show, children }: { show?: boolean; children?: ReactNode }) {
  return (
    <ModalWindow show={show}>
      <View testID="modalView" style={styles.root}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <View style={styles.content}>{children}</View>
        </ScrollView>
      </View>
    </ModalWindow>
  );
}

/**
 * Growing rather than fixed, the page centres short content and lets long content scroll.
 */
const styles = StyleSheet.create({
  root: { flex: 1, justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.75)" },
  page: { flexGrow: 1, justifyContent: "center" },
  content: { width: "100%", maxWidth: 1200, alignSelf: "center", paddingBottom: space.md },
});
