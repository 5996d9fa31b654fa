/*
 * Builds round badges from three layers: a filled disc, a glyph 24 units large in the middle, and
 * a wide ring on top.
 */
import { iconRegistry } from "../iconRegistry";
import { component } from "./component";
import { RING } from "./outlines";
import { centred, circle, line, tint } from "./shapes";

/**
 * The ring's stroke of 8 is centred on this radius: it reaches out to 24 + 4 = 28, the edge of the
 * box, and covers the disc from 20 outwards.
 */
const DISC = circle(28, 28, 24);

/** A glyph on a disc with a paler ring around it. */
const featured = (disc: string, ring: string, ...glyph: Parameters<typeof centred>[3]) =>
  component({
    viewBox: "0 0 56 56",
    shapes: [
      { d: DISC, fill: disc },
      ...centred(56, 56, 24, glyph),
      { d: DISC, stroke: ring, strokeWidth: 8 },
    ],
  });

const strong = (d: string, stroke: string) => ({ d, stroke, strokeWidth: 2 });

export const AlertCircle = featured("current", "#FEF3F2", strong(`${RING}M12 8v4M12 16h.01`, "#D92D20"));
/**
 * The registry entry has to be a bare path string, as it becomes the shape's d.
 */
export const AppointmentSent = featured(
  "#D1FADF",
  "#ECFDF3",
  strong(iconRegistry["calendar-tick"], "#039855"),
);
export const CheckEmail = featured(
  "#C6D8F4",
  "#DDE8F8",
  line(
    "M22 13V6a2 2 0 0 0-2-2H4a2 2 0 0 0-2 2v12c0 1.1.9 2 2 2h8M22 7l-8.97 5.7a1.94 1.94 0 0 1-2.06 0L2 7M16 19l2 2 4-4",
  ),
  tint("M4 4h16a2 2 0 0 1 2 2v7l-6 4-4 3H4a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z"),
);
export const InfoIcon = featured("#FEE4E2", "#FEF3F2", strong(`${RING}M12 16v-4M12 8h.01`, "#D92D20"));
/**
 * Even-odd filling turns the cross into a hole, through which the disc shows.
 */
export const Redclose = featured("#FFC4C4", "#FFE8E8", {
  d: `${RING}M9 7.6l3 3 3-3L16.4 9l-3 3 3 3-1.4 1.4-3-3-3 3L7.6 15l3-3-3-3z`,
  fill: "#EB5757",
});
