import { ScrollView, StyleSheet } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Pages } from "./PageGate";

/**
 * Lets the pages below it scroll as a whole, each at least as high as the area. On a large window they are just as
 * high: a list scrolls beside its detail, which would else be out of sight when a lower row is pressed.
 */
export function ScrollingLayout() {
  const { isLarge } = useWindowSize();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={isLarge ? styles.filling : styles.growing}
    >
      <Pages />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ growing: { flexGrow: 1 }, filling: { flex: 1, minHeight: 0 } });
