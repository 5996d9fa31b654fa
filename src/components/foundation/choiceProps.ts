import { type ChoiceProps, type ChoiceRole, choiceState } from "./choiceState";

/** What makes a pressable one of several choices, or one that is on or off. */
export const choiceProps = (role: ChoiceRole, isChosen: boolean, onPress: () => unknown): ChoiceProps => ({
  ...choiceState(role, isChosen),
  onPress,
});
