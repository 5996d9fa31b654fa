/** The same faces in the packed form that only browsers read. */
export const FONTS = {
  REGULAR: require("../../assets/fonts/Inter-Regular.woff2"),
  MEDIUM: require("../../assets/fonts/Inter-Medium.woff2"),
  SEMIBOLD: require("../../assets/fonts/Inter-SemiBold.woff2"),
  BOLD: require("../../assets/fonts/Inter-Bold.woff2"),
  ITALIC: require("../../assets/fonts/Inter-Italic.woff2"),
};
