import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useWindowSize } from "#/core/hooks/useWindowSize";

/** The frame of every step on the way in: one column, no wider than a form reads well. */
export function AuthSection(props: Omit<SectionProps, "auth">) {
  const { isLarge } = useWindowSize();
  return (
    <Section
      auth
      {...props}
      contentContainerStyle={[styles.column, isLarge && styles.lowered]}
      bodyStyle={styles.body}
    />
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 580, alignSelf: "center" },
  lowered: { paddingTop: 64 },
  body: { gap: space.lg },
});
