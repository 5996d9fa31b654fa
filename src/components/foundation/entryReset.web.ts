import type { TextStyle } from "react-native";

/**
 * The frame around the entry shows the focus, a long text makes its entry higher, as on a device, and a hint that is
 * too long ends in dots.
 */
export const entryReset = {
  outlineStyle: "none",
  fieldSizing: "content",
  textOverflow: "ellipsis",
} as unknown as TextStyle;
