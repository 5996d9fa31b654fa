import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";

/** Leads from a record that a screen has opened in place back to its list. */
export const BackButton = ({ list, onPress }: { list: string; onPress: () => void }) => (
  <Button type="clear" title={`← All ${list}`} onPress={onPress} containerStyle={styles.button} />
);

const styles = StyleSheet.create({ button: { alignSelf: "flex-start" } });
