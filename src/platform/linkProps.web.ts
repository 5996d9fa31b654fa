import type { MouseEvent } from "react";

/**
 * A real link, since the browser presses no other with the keyboard. With a modifier key the browser opens the
 * address itself, as in a new tab.
 */
export const linkProps = (href: string, onPress: () => void) => ({
  role: "link",
  href,
  onPress: (event: MouseEvent) => {
    if (event.ctrlKey || event.metaKey || event.shiftKey) return;
    event.preventDefault();
    onPress();
  },
});
