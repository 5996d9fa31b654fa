import type { ReactNode } from "react";
import type { TextProps } from "react-native";

/** A device's screen reader passes over what nobody can see, so there the value itself says its label. */
export const UnseenLabel = (_props: { text: string }): ReactNode => null;

export const spokenWith = (label: string, value: string): Pick<TextProps, "accessibilityLabel"> => ({
  accessibilityLabel: `${label}: ${value}`,
});
