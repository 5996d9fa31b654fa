import { useEffect } from "react";
import { useLatest } from "#/components/foundation/useLatest";

interface OpenWindow {
  current: (() => void) | undefined;
}

/** The one on top comes last. */
const openWindows: OpenWindow[] = [];

/**
 * The browser's back button closes the window on top in place of leaving the page with what was typed there. The
 * application's own steps through the history go on, and so does a second press without anything done in between.
 */
export function useBrowserBack(isOpen: boolean, onBack: (() => void) | undefined) {
  const latest = useLatest(onBack);

  useEffect(() => {
    if (!isOpen) return;
    openWindows.push(latest);
    return () => {
      openWindows.splice(openWindows.indexOf(latest), 1);
    };
  }, [isOpen]);
}

// Not every browser has it; there the page is left.
globalThis.navigation?.addEventListener("navigate", (event) => {
  const top = openWindows.at(-1);
  if (!top || event.navigationType !== "traverse" || !event.userInitiated || !event.cancelable) return;
  event.preventDefault();
  top.current?.();
});
