import type { TextProps } from "react-native";

/** Makes a pressable a link to `href`, which `onPress` opens. */
export const linkProps = (_href: string, onPress: () => void): Pick<TextProps, "role" | "onPress"> => ({
  role: "link",
  onPress,
});
