/*
 * Describes flags as layers on the grid of 24 units. Each begins with the same rounded field in a
 * base colour, adds bands and emblems, and ends with the grey edge, which has to stay on top. All
 * paints are fixed, so the icon's colour has no effect.
 */
import type { Drawing } from "./drawing";

const FIELD =
  "M4.5 5h15a2.5 2.5 0 0 1 2.5 2.500v9a2.5 2.5 0 0 1 -2.5 2.500h-15a2.5 2.5 0 0 1 -2.5 -2.500v-9a2.5 2.5 0 0 1 2.5 -2.500z";
/** Keeps a white field visible on a white page. */
const EDGE = { d: FIELD, stroke: "#808080", strokeWidth: 0.5, opacity: 0.5 };

/**
 * The outer stripes run from 2.6 to 21.4 instead of 2 to 22, because the field's corners curve
 * inwards there.
 */
export const FLAG_EN: Drawing = {
  shapes: [
    { d: FIELD, fill: "#fff" },
    { d: "M2.6 6h18.800M2 9h20M2 12h20M2 15h20M2.6 18h18.800", stroke: "#b22234", strokeWidth: 1.5 },
    { d: "M12 5H4.500A2.5 2.5 0 0 0 2 7.500v5.250h10z", fill: "#3c3b6e" },
    {
      d: "M4.5 7.500h.01M7 7.500h.01M9.5 7.500h.01M5.75 9h.01M8.25 9h.01M4.5 10.500h.01M7 10.500h.01M9.5 10.500h.01",
      stroke: "#fff",
      strokeWidth: 0.9,
    },
    EDGE,
  ],
};

/**
 * The yellow band can be a plain rectangle, as the field's sides are straight between y 7.5 and
 * 16.5.
 */
export const FLAG_ES: Drawing = {
  shapes: [
    { d: FIELD, fill: "#aa151b" },
    { d: "M2 8.500h20v7H2z", fill: "#f1bf00" },
    { d: "M6 10h3.400v2.600a1.7 1.7 0 0 1 -3.4 0z", fill: "#aa151b" },
    EDGE,
  ],
};

/**
 * The side bands repeat the field's corner radius of 2.5, or they would stick out at the corners.
 */
export const FLAG_FR: Drawing = {
  shapes: [
    { d: FIELD, fill: "#fff" },
    { d: "M8.7 5H4.500A2.5 2.5 0 0 0 2 7.500v9A2.5 2.5 0 0 0 4.5 19h4.200z", fill: "#002654" },
    { d: "M15.3 5h4.200A2.5 2.5 0 0 1 22 7.500v9a2.5 2.5 0 0 1 -2.5 2.500h-4.200z", fill: "#ce1126" },
    EDGE,
  ],
};

export const FLAG_PT: Drawing = {
  shapes: [
    { d: FIELD, fill: "#da291c" },
    { d: "M10 5H4.500A2.5 2.5 0 0 0 2 7.500v9A2.5 2.5 0 0 0 4.5 19H10z", fill: "#046a38" },
    { d: "M6.7 12a3.3 3.3 0 1 0 6.6 0a3.3 3.3 0 1 0 -6.6 0", fill: "#ffe900" },
    { d: "M8.4 10.300h3.200v2a1.6 1.6 0 0 1 -3.2 0z", fill: "#da291c", stroke: "#fff", strokeWidth: 0.6 },
    EDGE,
  ],
};
