import type { MouseEvent } from "react";
import type { TextProps } from "react-native";

/**
 * A real link, since the browser presses no other with the keyboard. With a modifier key the browser opens the
 * address itself, as in a new tab.
 */
export const linkProps = (
  href: string,
  onPress: () => void,
): Pick<TextProps, "role" | "onPress"> & { href: string } => ({
  role: "link",
  href,
  onPress: (event) => {
    const { ctrlKey, metaKey, shiftKey } = event as unknown as MouseEvent;
    if (ctrlKey || metaKey || shiftKey) return;
    event.preventDefault();
    onPress();
  },
});
