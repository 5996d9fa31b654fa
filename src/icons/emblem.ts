import type { Drawing } from "./drawing";

const HEART =
  "M12 15.700c-2.4-1.7-3.9-3.1-3.9-4.800a2.1 2.1 0 0 1 3.9-1.100a2.1 2.1 0 0 1 3.9 1.100c0 1.7-1.5 3.1-3.9 4.800z";
const CROSS =
  "M10 2h4a2 2 0 0 1 2 2v4h4a2 2 0 0 1 2 2v4a2 2 0 0 1 -2 2h-4v4a2 2 0 0 1 -2 2h-4a2 2 0 0 1 -2 -2v-4H4a2 2 0 0 1 -2 -2v-4a2 2 0 0 1 2 -2h4V4a2 2 0 0 1 2 -2z";

/** The product's emblem: a cross with a heart cut out of it. */
export const EMBLEM: Drawing = { shapes: [{ d: CROSS + HEART, fill: "current" }] };

/** The emblem cut out of a tile. */
export const EMBLEM_TILE: Drawing = {
  viewBox: "-5 -5 34 34",
  shapes: [
    {
      d: `M3 -5h18a8 8 0 0 1 8 8v18a8 8 0 0 1 -8 8H3a8 8 0 0 1 -8 -8V3a8 8 0 0 1 8 -8z${CROSS}${HEART}`,
      fill: "current",
    },
  ],
};

const NAME =
  "M34 4h14M41 4v16M52 20l7-16 7 16M54.8 14.500h8.400M73 4v16h10M86 4l7 16 7-16M103.5 12a8 8 0 1 0 16 0a8 8 0 1 0 -16 0";

/** Emblem and name side by side. */
export const LOGO: Drawing = {
  viewBox: "0 0 122 24",
  shapes: [
    { d: CROSS + HEART, fill: "current" },
    { d: NAME, stroke: "current", strokeWidth: 3 },
  ],
};

/** Keeps the place of a logo without showing one. */
export const BLANK_LOGO: Drawing = { viewBox: "0 0 1693 399", shapes: [] };
