import { useEffect, useRef } from "react";
import type { ScrollListener, useScrollRest as useDeviceScrollRest } from "./useScrollRest";

/** Longer than the pause between two events of a list that still moves. */
const REST = 120;

/** Not every browser tells the end of a movement, so a pause between scroll events counts as one. */
export const useScrollRest: typeof useDeviceScrollRest = (onRest) => {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(onRest);
  useEffect(() => {
    latest.current = onRest;
  });
  useEffect(() => () => clearTimeout(pause.current), []);

  const onScroll: ScrollListener = ({ nativeEvent }) => {
    const offset = nativeEvent.contentOffset.x;
    clearTimeout(pause.current);
    pause.current = setTimeout(() => latest.current(offset), REST);
  };
  return { onScroll };
};
