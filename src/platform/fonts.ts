import { useFonts } from "expo-font";

/** The five font faces, under the names by which styles call them. */
const FONTS = {
  REGULAR: require("../../assets/fonts/Inter-Regular.ttf"),
  MEDIUM: require("../../assets/fonts/Inter-Medium.ttf"),
  SEMIBOLD: require("../../assets/fonts/Inter-SemiBold.ttf"),
  BOLD: require("../../assets/fonts/Inter-Bold.ttf"),
  ITALIC: require("../../assets/fonts/Inter-Italic.ttf"),
};

export type FontKey = keyof typeof FONTS;

/** Whether text can be drawn in them; after a failure it is drawn in a font of the device. */
export function useFontsReady() {
  const [areLoaded, failure] = useFonts(FONTS);
  return areLoaded || Boolean(failure);
}

/** Here they come with the application. */
export const wantFont = (_name: string | undefined) => {};
