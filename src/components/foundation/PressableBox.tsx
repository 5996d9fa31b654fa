import { createContext, type ReactNode, useContext } from "react";
import { type PressableProps, type StyleProp, View, type ViewStyle } from "react-native";
import { elementId } from "./elementId";
import { SmallPressable } from "./SmallPressable";
import { useBoxRole } from "./useBoxRole";

export type PressableBoxProps = Omit<PressableProps, "children" | "style" | "id"> & {
  id?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

type Props = PressableBoxProps & { pressedStyle?: StyleProp<ViewStyle> };

/** Around a box whose surroundings take its presses, as the row of a list does: a button in a button serves nobody. */
export const PressedByParent = createContext(false);

/** A box that takes presses, and a place in the keyboard's order, only while it has something to do with them. */
export function PressableBox({ id, style, pressedStyle, ...rest }: Props) {
  const isPressedByParent = useContext(PressedByParent);
  const boxRole = useBoxRole(id);
  if (isPressedByParent || (!rest.onPress && !rest.onLongPress)) {
    const { onPress: _onPress, onLongPress: _onLongPress, ...box } = rest;
    return <View {...elementId(id)} {...box} style={style} />;
  }
  return (
    <SmallPressable
      {...elementId(id)}
      {...boxRole}
      {...rest}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
