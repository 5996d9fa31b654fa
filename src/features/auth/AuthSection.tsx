import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";

/** The frame of every step on the way in: one column, no wider than a form reads well. */
export function AuthSection(props: Omit<SectionProps, "auth">) {
  return <Section auth {...props} contentContainerStyle={styles.column} bodyStyle={styles.body} />;
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 520, alignSelf: "center" },
  body: { gap: 16 },
});
