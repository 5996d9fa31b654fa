import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "./spacing";

/** The buttons of a page side by side, on a wide window no wider than on a phone. */
export const ActionRow = ({ children }: PropsWithChildren) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: space.md, width: "100%", maxWidth: 480 },
});
