import { View } from "react-native";
import { Typography } from "#/components/foundation/Typography";

/** The operator has nothing to see here yet. */
export const AdminDashboard = () => (
  <View style={{ flex: 1 }}>
    <Typography>AdminDashboard</Typography>
  </View>
);
