import type { ReactNode } from "react";
import { Pressable, type PressableProps } from "react-native";

export type SmallPressableProps = Omit<PressableProps, "children" | "hitSlop"> & {
  /** Height and width of what is seen. */
  size: number;
  children: ReactNode;
};

const TOUCH_SIZE = 44;

/** Takes presses around what is seen as well, so that a finger hits it. */
export function SmallPressable({ size, ...rest }: SmallPressableProps) {
  return <Pressable hitSlop={Math.max(0, (TOUCH_SIZE - size) / 2)} {...rest} />;
}
