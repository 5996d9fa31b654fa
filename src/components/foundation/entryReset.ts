import type { TextStyle } from "react-native";

/** What the platform adds to a text entry and the kit draws itself. */
export const entryReset: TextStyle = {};
