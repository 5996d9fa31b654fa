import type { TextStyle } from "react-native";

/** The frame around the entry shows the focus, and a long text makes its entry higher, as on a device. */
export const entryReset = { outlineStyle: "none", fieldSizing: "content" } as unknown as TextStyle;
