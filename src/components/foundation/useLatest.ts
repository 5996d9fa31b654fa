import { useLayoutEffect, useRef } from "react";

/** What the last draw was given, for work that goes on after it. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
