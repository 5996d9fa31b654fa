import type { KeyboardEvent } from "react";
import type { PressableProps } from "react-native";

/** Pressables of the browser take only Enter for a checkbox, whose own key is the space bar. */
export const checkboxProps = (isChecked: boolean, toggle: () => void): PressableProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== " ") return;
    event.preventDefault();
    toggle();
  };
  return { role: "checkbox", "aria-checked": isChecked, onPress: toggle, ...{ onKeyDown } };
};
