import { StyleSheet, View } from "react-native";
import { Typography } from "#/components/foundation/Typography";

/** Holds the place of the operator's view of a user. */
export const AdminUserDetail = () => (
  <View style={styles.page}>
    <Typography>AdminUserDetail</Typography>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
