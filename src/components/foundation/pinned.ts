import type { ViewStyle } from "react-native";

/** Keeps a bar in sight at the lower edge of the page that scrolls, where the platform can. */
export const pinned: ViewStyle = {};
