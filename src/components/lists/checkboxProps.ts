/*
 * Makes a pressable a checkbox where no platform variant of the module applies.
 */
import type { PressableProps } from "react-native";

export const checkboxProps = (isChecked: boolean, toggle: () => void): PressableProps => ({
  role: "checkbox",
  "aria-checked": isChecked,
  onPress: toggle,
});
