/*
 * Gives a choice its role and state: a tab is `aria-selected`, the other roles are `aria-checked`.
 */
import type { PressableProps } from "react-native";

export type ChoiceRole = "checkbox" | "radio" | "switch" | "tab";

export type ChoiceProps = Pick<PressableProps, "role" | "aria-checked" | "aria-selected" | "onPress">;

export const choiceState = (role: ChoiceRole, isChosen: boolean): ChoiceProps =>
  role === "tab" ? { role, "aria-selected": isChosen } : { role, "aria-checked": isChosen };
