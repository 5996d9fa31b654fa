import type { TextProps, TextStyle } from "react-native";

interface EvenLines {
  props?: Pick<TextProps, "textBreakStrategy">;
  style?: TextStyle;
}

/** Breaks a centred text into lines of like length, so that no word stands alone below the others. */
export const EVEN_LINES: EvenLines = { props: { textBreakStrategy: "balanced" } };
