/*
 * Builds a figure from lists of shapes, one list for each part. Shapes are painted in order, so
 * the order in which the lists are joined at the end decides what covers what. Coordinates are
 * absolute in the box of 281 by 436, so parts that touch have to be moved together. The shirt and
 * the marks on the clipboard follow the caller's colour; the other paints are fixed.
 */
import type { Shape } from "../drawing";
import { component } from "./component";
import { circle, roundedRect, tint } from "./shapes";

const SKIN = "#8D5B3E";
const SKIN_SHADE = "#6F432C";
const HAIR = "#2B1D18";
const COAT = "#F7F9FC";
const SLEEVE = "#E9EEF5";
const LAPEL = "#D6DFEA";
const SEAM = "#AEBCCD";
const TUBE = "#344051";
const METAL = "#94A3B5";

/**
 * Sets no fill, which Artwork reads as "none", so open curves such as the eyebrows stay mere
 * lines.
 */
const thick = (d: string, stroke: string, strokeWidth: number): Shape => ({ d, stroke, strokeWidth });

/**
 * Centred on 281 / 2 = 140.5; the radius of 138 leaves 2.5 units free at each side.
 */
const ground: Shape[] = [{ d: circle(140.5, 250, 138), fill: "#DDE8F8" }];

/**
 * Runs from back to front: the ears come before the face, which covers their inner parts.
 */
const head: Shape[] = [
  { d: "M119 128h43v52c0 16-43 16-43 0z", fill: SKIN_SHADE },
  { d: "M104 176h73v130h-73z", fill: "current" },
  { d: "M118 174c8 8 37 8 45 0l-22.500 42z", fill: SKIN },
  tint("M119 140c10 14 33 14 43 0v18c-10 10-33 10-43 0z", "#000000", 0.2),
  { d: circle(99, 96, 9) + circle(182, 96, 9), fill: SKIN },
  { d: "M101 76c0-28 18-42 39.500-42S180 48 180 76v26c0 30-20 47-39.500 47S101 132 101 102z", fill: SKIN },
  {
    d: "M97 88c-6-44 14-66 43.500-66s49.500 22 43.500 66c-6-3-6-14-11-25-20 5-45 5-65 0-5 11-5 22-11 25z",
    fill: HAIR,
  },
  thick("M113 84c5-4 11-4 16-1M152 83c5-3 11-3 16 1", HAIR, 3.5),
  { d: circle(121.5, 95, 3.5) + circle(159.5, 95, 3.5), fill: "#1A1210" },
  thick("M141 97l-4 13c2 2 5 2 7 1", SKIN_SHADE, 2.5),
  { d: "M125 121c10 4 21 4 31 0-2 10-8 14-15.500 14S127 131 125 121z", fill: "#FFFFFF" },
  tint(circle(113, 113, 7) + circle(168, 113, 7), "#E0524A", 0.2),
];

/**
 * Reaches down to y 440, past the 436 of the viewBox, so its lower edge is cut off.
 */
const coat: Shape[] = [
  { d: "M106 175C78 184 60 196 56 228L50 440h90.500V300z", fill: COAT },
  { d: "M175 175c28 9 46 21 50 53l6 212h-90.500V300z", fill: COAT },
  { d: "M106 175l-13 39 16 9-5 13 36.500 64z", fill: LAPEL },
  { d: "M175 175l13 39-16 9 5 13-36.500 64z", fill: LAPEL },
  thick("M140.500 300v140", SEAM, 2),
  { d: circle(132, 326, 3.5) + circle(132, 366, 3.5), fill: SEAM },
  { d: roundedRect(86, 318, 34, 40, 5), stroke: SEAM, strokeWidth: 2 },
  thick("M94 326v-18", "#E76F51", 5),
];

/**
 * The left tube ends at 110 256, just inside the metal disc around 112 266; the right one ends at
 * 173 244, on top of the small arch.
 */
const stethoscope: Shape[] = [
  thick("M112 172c-14 28-12 58-2 84M169 172c14 28 12 50 4 72", TUBE, 5),
  { d: circle(112, 266, 11), fill: METAL },
  { d: circle(112, 266, 5), fill: TUBE },
  thick("M163 264c0-26 20-26 20 0", METAL, 4),
];

const clipboard: Shape[] = [
  { d: roundedRect(150, 284, 66, 88, 6), fill: "#C98B4B" },
  { d: roundedRect(156, 294, 54, 72, 3), fill: "#FFFFFF" },
  { d: roundedRect(171, 278, 24, 13, 4), fill: TUBE },
  thick("M183 302v16M175 310h16", "current", 5),
  thick("M164 328h38M164 338h28", "current", 3),
];

/**
 * Joined last, so that the hand lies over the lower edge of the clipboard.
 */
const arms: Shape[] = [
  { d: "M56 228C42 262 33 320 31 384l32 4c3-44 11-88 20-122z", fill: SLEEVE },
  { d: "M33 388l28 3c1 16-5 25-15 24-9-1-14-12-13-27z", fill: SKIN },
  { d: "M225 228c16 36 27 84 22 122-3 26-24 34-66 34l-2-28c28-2 37-6 37-20 0-26-7-50-17-72z", fill: SLEEVE },
  { d: "M182 357l2 26c-15 3-27-1-28-11-1-9 10-15 26-15z", fill: SKIN },
];

/** A doctor with a stethoscope and a clipboard, from the knees up. */
export const AfricaDoctor = component({
  viewBox: "0 0 281 436",
  shapes: [...ground, ...head, ...coat, ...stethoscope, ...clipboard, ...arms],
});
