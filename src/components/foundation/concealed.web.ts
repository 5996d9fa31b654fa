import type { ViewStyle } from "react-native";

/** Transparency alone would leave the element in the tab order. */
export const concealed = { visibility: "hidden" } as ViewStyle;
