import { Pressable, View } from "react-native";
import type { SmallPressableProps } from "./SmallPressable";

const TOUCH_SIZE = 44;

/** Browsers know no `hitSlop`; an unseen child that is larger than its parent does the same. */
export function SmallPressable({ size, children, ...rest }: SmallPressableProps) {
  const edge = Math.min(0, (size - TOUCH_SIZE) / 2);
  return (
    <Pressable {...rest}>
      <View style={{ position: "absolute", top: edge, right: edge, bottom: edge, left: edge }} />
      {children}
    </Pressable>
  );
}
