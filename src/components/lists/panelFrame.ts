export type PanelPlacement = "beside" | "wide" | "narrow";

interface Bar {
  left: number;
  width: number;
  bottom: number;
}

const GAP = 4;
const BELOW = 100;
const WINDOW_MARGIN = 16;
const WIDTH = { wide: 480, narrow: 320 };

/** Where the panel of a control bar lies in the window. */
export function panelFrame(placement: PanelPlacement, bar: Bar, windowWidth: number) {
  const vertical = { top: bar.bottom + GAP, bottom: BELOW };
  if (placement === "beside") return { ...vertical, left: bar.left, right: bar.left };
  const barRight = bar.left + bar.width;
  return {
    ...vertical,
    right: windowWidth - barRight,
    width: Math.min(WIDTH[placement], barRight - WINDOW_MARGIN),
  };
}
