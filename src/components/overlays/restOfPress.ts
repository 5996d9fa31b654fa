import { useEffect } from "react";

let hasWindowChanged = false;

/**
 * A double click or a key held down goes on after its first press has opened or closed a window, and would close it
 * again or press what lay behind it. What is left of such a press is dropped.
 */
export function useRestOfPress(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    hasWindowChanged = true;
    return () => {
      hasWindowChanged = true;
    };
  }, [isOpen]);
}

function dropRest(event: MouseEvent | KeyboardEvent) {
  const isRest = event instanceof KeyboardEvent ? event.repeat : event.detail > 1;
  if (!isRest) {
    hasWindowChanged = false;
  } else if (hasWindowChanged) {
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}

for (const type of ["mousedown", "click", "keydown"] as const) window.addEventListener(type, dropRest, true);
