import { useEffect } from "react";

/** In a browser the Escape key closes what lies over the page; a dialog on top of it has the key to itself. */
export function useBackRequest(close: (() => void) | undefined) {
  useEffect(() => {
    if (!close) return;
    const closeOnEscape = ({ key, target }: KeyboardEvent) => {
      const isInDialog = target instanceof Element && target.closest("[role=dialog]");
      if (key === "Escape" && !isInDialog) close();
    };
    // Text fields keep their keys from whoever listens after them.
    document.addEventListener("keydown", closeOnEscape, true);
    return () => document.removeEventListener("keydown", closeOnEscape, true);
  }, [close]);
}
