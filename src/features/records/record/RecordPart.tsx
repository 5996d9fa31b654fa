import type { PropsWithChildren } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useOwnScroll } from "#/components/lists/RowList";

/** A part of the record that is no list. It scrolls by itself where its surroundings don't. */
export function RecordPart({ children }: PropsWithChildren) {
  if (!useOwnScroll()) return children;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.filling}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
