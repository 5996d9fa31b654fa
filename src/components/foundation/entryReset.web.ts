import type { TextStyle } from "react-native";

/** The frame around the entry shows the focus. */
export const entryReset = { outlineStyle: "none" } as unknown as TextStyle;
