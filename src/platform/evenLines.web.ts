/*
 * Asks the browser for lines of like length through a style, not a property.
 */
import type { TextStyle } from "react-native";

export const EVEN_LINES = { style: { textWrap: "balance" } as TextStyle };
