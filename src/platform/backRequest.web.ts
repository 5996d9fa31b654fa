import { useEffect } from "react";

/** In a browser the Escape key closes what lies over the page, unless a dialog on top of it took the key. */
export function useBackRequest(close: (() => void) | undefined) {
  useEffect(() => {
    if (!close) return;
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key === "Escape" && !event.defaultPrevented) close();
    };
    document.addEventListener("keydown", closeOnEscape);
    return () => document.removeEventListener("keydown", closeOnEscape);
  }, [close]);
}
