import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";

/** Keeps each setting near the control that switches it, however wide the window is. */
export const SettingsPage = ({ id, children }: PropsWithChildren<{ id?: string }>) => (
  <Container scrollEnabled id={id}>
    <View style={styles.column}>{children}</View>
  </Container>
);

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 800, alignSelf: "center", gap: space.xl },
});
