import type { ViewProps } from "react-native";

/** Takes what lies under a layer out of reach for screen readers. */
export const inertProps = (isInert: boolean): ViewProps =>
  isInert ? { accessibilityElementsHidden: true, importantForAccessibility: "no-hide-descendants" } : {};
