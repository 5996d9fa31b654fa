/** The five font faces, under the names by which styles call them. */
export const FONTS = {
  REGULAR: require("../../assets/fonts/Inter-Regular.ttf"),
  MEDIUM: require("../../assets/fonts/Inter-Medium.ttf"),
  SEMIBOLD: require("../../assets/fonts/Inter-SemiBold.ttf"),
  BOLD: require("../../assets/fonts/Inter-Bold.ttf"),
  ITALIC: require("../../assets/fonts/Inter-Italic.ttf"),
};

export type FontKey = keyof typeof FONTS;
