import { StyleSheet, View } from "react-native";
import { CancelSaveDelete, type CancelSaveDeleteProps } from "#/components/foundation/CancelSaveDelete";

/** Cancels or saves what is above, at the end of its row on a wide window. */
export const SettingActions = (props: Pick<CancelSaveDeleteProps, "id" | "onCancel" | "onSave">) => (
  <View style={styles.end}>
    <CancelSaveDelete feedback {...props} />
  </View>
);

const styles = StyleSheet.create({ end: { alignSelf: "flex-end", width: "100%", maxWidth: 420 } });
