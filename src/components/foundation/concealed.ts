import type { ViewStyle } from "react-native";

/** Keeps an element's room while nobody can see, reach or press it. */
export const concealed: ViewStyle = { opacity: 0, pointerEvents: "none" };
