import type { ReactNode } from "react";
import { Pressable, type PressableProps } from "react-native";
import { endTyping } from "./typing";

export type SmallPressableProps = Omit<PressableProps, "children"> & { children?: ReactNode };

/** Takes presses around what is seen as well, as far as `hitSlop` says, so that a finger hits it. */
export function SmallPressable({ onPress, ...rest }: SmallPressableProps) {
  return (
    <Pressable
      {...rest}
      onPress={
        onPress &&
        ((event) => {
          endTyping();
          onPress(event);
        })
      }
    />
  );
}
