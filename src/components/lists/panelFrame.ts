export type PanelPlacement = "whole" | "wide" | "narrow";

interface Bar {
  left: number;
  width: number;
  bottom: number;
}

const GAP = 4;
const BELOW = 100;
const WINDOW_MARGIN = 16;
const WIDTH = { wide: 480, narrow: 320 };
/** A bar low in the window is covered rather than left without a usable panel. */
const MIN_HEIGHT = 300;

/** Where the panel of a control bar lies in the window. */
export function panelFrame(placement: PanelPlacement, bar: Bar, window: { width: number; height: number }) {
  const top = Math.max(0, Math.min(bar.bottom + GAP, window.height - BELOW - MIN_HEIGHT));
  const vertical = { top, maxHeight: window.height - BELOW - top };
  if (placement === "whole") return { ...vertical, left: bar.left, width: bar.width };
  const barRight = bar.left + bar.width;
  return {
    ...vertical,
    right: window.width - barRight,
    width: Math.min(WIDTH[placement], barRight - WINDOW_MARGIN),
  };
}
