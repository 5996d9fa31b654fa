import { Alert } from "react-native";

/** Says something in a window of the system's own, which the user has to close. */
export const systemAlert = (text: string): void => Alert.alert(text);
