import { ScrollView, StyleSheet } from "react-native";
import { Pages } from "./PageGate";

/** Lets the pages below it scroll as a whole, each at least as high as the area. */
export function ScrollingLayout() {
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Pages />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
