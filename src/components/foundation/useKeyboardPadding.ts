import { useEffect, useRef, useState } from "react";
import { Keyboard, type LayoutChangeEvent, type View } from "react-native";

export interface KeyboardPadding {
  /** For the view whose content is to stay visible; absent where nothing has to be measured. */
  onLayout?: (event: LayoutChangeEvent) => void;
  paddingBottom: number;
}

/**
 * The bottom padding that keeps a view's content above the on-screen keyboard. Only the part of the view that
 * the keyboard covers counts: on some devices the window itself becomes smaller.
 */
export function useKeyboardPadding(isActive = true): KeyboardPadding {
  const view = useRef<View | null>(null);
  const [viewBottom, setViewBottom] = useState(0);
  const [keyboardTop, setKeyboardTop] = useState<number>();

  function measure() {
    view.current?.measureInWindow((_x, y, _width, height) => setViewBottom(y + height));
  }

  useEffect(() => {
    if (!isActive) return;
    const subscriptions = [
      Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) => {
        setKeyboardTop(endCoordinates.screenY);
        measure();
      }),
      Keyboard.addListener("keyboardDidHide", () => setKeyboardTop(undefined)),
    ];
    return () => {
      setKeyboardTop(undefined);
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [isActive]);

  return {
    onLayout: (event: LayoutChangeEvent) => {
      view.current = event.currentTarget as unknown as View;
      measure();
    },
    paddingBottom: keyboardTop === undefined ? 0 : Math.max(0, viewBottom - keyboardTop),
  };
}
