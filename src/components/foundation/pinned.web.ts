/*
 * Sticks a bar to the lower edge of the scrolling page in browsers; the cast is there because
 * React Native's `ViewStyle` doesn't know `sticky`.
 */
import type { ViewStyle } from "react-native";

export const pinned = { position: "sticky", bottom: 0, zIndex: 1 } as unknown as ViewStyle;
