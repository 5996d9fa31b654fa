import { StyleSheet, Text, type TextProps } from "react-native";

/** In a browser a plain text can't bear another name, so its label stands before it, out of sight. */
export const UnseenLabel = ({ text }: { text: string }) => <Text style={styles.unseen}>{text}</Text>;

export const spokenWith = (_label: string, _value: string): Pick<TextProps, "accessibilityLabel"> => ({});

const styles = StyleSheet.create({
  unseen: { position: "absolute", width: 1, height: 1, margin: -1, overflow: "hidden", opacity: 0 },
});
