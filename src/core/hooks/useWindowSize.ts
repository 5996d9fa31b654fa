/*
 * Follows the window's dimensions; a width of exactly `LARGE_WIDTH` isn't large yet.
 */
import { useWindowDimensions } from "react-native";
import { LARGE_WIDTH } from "#/config/layout";

export function useWindowSize() {
  const { width, height } = useWindowDimensions();
  return { width, height, isLarge: width > LARGE_WIDTH };
}
