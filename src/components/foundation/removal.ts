import type { GestureResponderEvent, PressableProps } from "react-native";

/** A double click is quicker than this, two removals that are both meant are slower. */
const PAUSE = 500;

/** When the last press of a bin came, or the row that it took had gone. */
let latest = Number.NEGATIVE_INFINITY;

function noteRemoval() {
  latest = performance.now();
}

/** The next row lies under the pointer by now, and would take the second half of a double click. */
function isSecondHalf({ timeStamp }: GestureResponderEvent) {
  const isEarly = timeStamp - latest < PAUSE;
  latest = Math.max(latest, timeStamp);
  return isEarly;
}

/** For whatever removes something at once. */
export const removalProps = (onPress: PressableProps["onPress"]) => ({
  onPress: (event: GestureResponderEvent) => {
    // Only tests press without an event.
    if (event && isSecondHalf(event)) return;
    onPress?.(event);
    // After the drawing, which takes its time on a slow device.
    queueMicrotask(noteRemoval);
  },
  // Browsers press again and again while Enter is held.
  onKeyDown: (event: { nativeEvent: { key: string; repeat?: boolean }; preventDefault: () => void }) => {
    if (event.nativeEvent.key === "Enter" && event.nativeEvent.repeat) event.preventDefault();
  },
});
