import { Pressable, View } from "react-native";
import { keepFocusOfDisabled, showFocusWhole } from "#/platform/keepFocus";
import type { SmallPressableProps } from "./SmallPressable";

keepFocusOfDisabled();
showFocusWhole();

/** Browsers know no `hitSlop`; an unseen child that is larger than its parent does the same. */
export function SmallPressable({ hitSlop, children, ...rest }: SmallPressableProps) {
  return (
    <Pressable {...rest}>
      {hitSlop ? <View style={{ position: "absolute", ...edges(hitSlop) }} /> : null}
      {children}
    </Pressable>
  );
}

/** Browsers measure from inside of the parent's border. */
const BORDER = 1;

function edges(hitSlop: NonNullable<SmallPressableProps["hitSlop"]>) {
  if (typeof hitSlop === "number") return { inset: -hitSlop - BORDER };
  const { top = 0, right = 0, bottom = 0, left = 0 } = hitSlop;
  return { top: -top, right: -right, bottom: -bottom, left: -left };
}
