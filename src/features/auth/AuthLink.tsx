import { StyleSheet } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";

/** Leads to another step of the way in. */
export const AuthLink = (props: Pick<ButtonProps, "id" | "title" | "onPress">) => (
  <Button type="clear" color="warning" buttonStyle={styles.button} titleStyle={styles.title} {...props} />
);

// Small enough for the longest of them to stand on one line of a phone.
const styles = StyleSheet.create({ button: { paddingHorizontal: 0 }, title: { fontSize: 16 } });
