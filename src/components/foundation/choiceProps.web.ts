import type { KeyboardEvent } from "react";
import { type ChoiceProps, type ChoiceRole, choiceState } from "./choiceState";

/** Pressables of the browser take the space bar for buttons alone. */
export const choiceProps = (role: ChoiceRole, isChosen: boolean, onPress: () => unknown): ChoiceProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== " ") return;
    event.preventDefault();
    onPress();
  };
  return { ...choiceState(role, isChosen), onPress, ...{ onKeyDown } };
};
