import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { Typography } from "#/components/foundation/Typography";
import { Select } from "#/components/pickers/Select";
import { inertProps } from "#/platform/inertProps";

/** Screens that hold the names and places of ones to come. No page shows them. */

export const Banner = () => <Typography>Banner</Typography>;

export const PersonalInformation = () => (
  <View style={styles.page}>
    <Typography>PersonalInformation</Typography>
  </View>
);

export const EmergencyContact = () => (
  <View style={styles.page}>
    <Card />
    <View {...inertProps(true)}>
      <Select options={{}} value="" onChange={() => undefined} />
    </View>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
