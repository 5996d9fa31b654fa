/*
 * Fills the available space with a fixed text; it takes no props.
 */
import { StyleSheet, View } from "react-native";
import { Typography } from "#/components/foundation/Typography";

export const DepartmentServices = () => (
  <View style={styles.filling}>
    <Typography>DepartmentServices</Typography>
  </View>
);

const styles = StyleSheet.create({ filling: { flex: 1 } });
