/*
 * Builds the pictures of the dashboard's banner as lists of vector shapes on one canvas of 600 by
 * 250. Each picture passes through scene, which puts the ground and the soft discs first and the
 * picture's own shapes after them. Later shapes cover earlier ones, so the order of the arguments
 * matters throughout.
 */
import type { Drawing, Shape } from "#/icons/drawing";
import { circle, roundedRect, tint } from "#/icons/drawings/shapes";

/**
 * The view box and the ground follow these two, but the wave, the discs and the figures have their
 * coordinates written out. A change of size has to move those as well.
 */
const WIDTH = 600;
const HEIGHT = 250;

const filled = (d: string, fill: string): Shape => ({ d, fill });
const stroked = (d: string, stroke: string, strokeWidth: number): Shape => ({ d, stroke, strokeWidth });

/** A ground with two soft discs, which gives the pictures one look. */
const scene = (ground: string, disc: string, ...shapes: Shape[]): Drawing => ({
  viewBox: `0 0 ${WIDTH} ${HEIGHT}`,
  shapes: [
    filled(`M0 0h${WIDTH}v${HEIGHT}H0z`, ground),
    tint("M0 250V170c60-50 130-40 190 5s130 60 190 20 150-50 220 10v45z", disc, 0.7),
    tint(circle(510, 50, 80), disc, 0.7),
    ...shapes,
  ],
});

const WHITE = "#FFFFFF";
const GREEN = "#0B7261";
const GREEN_LIGHT = "#9CCFC2";
const VIOLET = "#5B5570";
const VIOLET_LIGHT = "#BDB8D3";
const ORANGE = "#DD7A0B";
const RED = "#D9534A";
const GREY = "#D8DEE6";

/**
 * Centres of fifteen days, in three rows of five: x runs from 212 to 372 in steps of 40, y from
 * 116 to 184 in steps of 34. The orange mark at 332, 150 covers the fourth day of the second row.
 */
const days = [0, 1, 2].flatMap((row) => [0, 1, 2, 3, 4].map((column) => [212 + column * 40, 116 + row * 34]));

/** A day marked in a calendar, and a clock. */
const visit = scene(
  "#E4F2EE",
  "#C9E5DD",
  filled(roundedRect(180, 36, 224, 184, 16), WHITE),
  filled("M196 36h192a16 16 0 0 1 16 16v32H180V52a16 16 0 0 1 16-16z", GREEN),
  stroked("M232 24v26M292 24v26M352 24v26", VIOLET, 9),
  filled(days.map(([x, y]) => circle(x, y, 9)).join(""), GREY),
  filled(circle(332, 150, 19), ORANGE),
  stroked("M323 150l7 7 12-13", WHITE, 4.5),
  filled(circle(408, 190, 42), VIOLET),
  filled(circle(408, 190, 33), WHITE),
  stroked("M408 168v23l15 10", VIOLET, 5),
);

/** A heartbeat on a phone beside a sheet with results. */
const health = scene(
  "#EAE8F3",
  "#D6D2E8",
  filled(roundedRect(176, 48, 140, 172, 12), WHITE),
  stroked("M200 82h64M200 106h92M200 130h80M200 154h92", GREY, 9),
  filled(circle(212, 190, 11), GREEN),
  filled(circle(244, 190, 11), ORANGE),
  filled(roundedRect(300, 24, 116, 204, 20), VIOLET),
  filled(roundedRect(309, 42, 98, 166, 8), WHITE),
  filled("M358 106c-9-18-34-13-34 7 0 19 22 30 34 41 12-11 34-22 34-41 0-20-25-25-34-7z", RED),
  stroked("M318 180h22l8-14 12 26 9-12h29", GREEN, 5),
  stroked("M350 33h16", VIOLET_LIGHT, 4),
);

/**
 * Draws a bust around the middle x, with shoulders twice the size wide and the rest in proportion
 * to it. For x 226, top 74 and size 62 the body spans 164 to 288, and its sides rise (250 - 74 -
 * 62) * 0.42, about 48, before the arc begins. The hair comes before the smaller, lower face,
 * which leaves a rim of it visible. Top plus size must stay under 250, or the sides would turn
 * downwards.
 */
const person = (x: number, top: number, size: number, skin: string, hair: string, clothes: string) => [
  filled(
    `M${x - size} 250v-${(250 - top - size) * 0.42}a${size} ${size} 0 0 1 ${2 * size} 0v${(250 - top - size) * 0.42}z`,
    clothes,
  ),
  filled(circle(x, top + size * 0.55, size * 0.62), hair),
  filled(circle(x, top + size * 0.72, size * 0.5), skin),
  stroked(`M${x - size * 0.16} ${top + size * 0.9}q${size * 0.16} ${size * 0.14} ${size * 0.32} 0`, WHITE, 3),
];

/** Parents with a child under a heart. */
const family = scene(
  "#FCF0DF",
  "#F7DFBC",
  ...person(226, 74, 62, "#8D5B3E", "#2B1D18", GREEN),
  ...person(374, 68, 66, "#7A4B32", "#1F1512", VIOLET),
  ...person(300, 132, 44, "#96634A", "#2B1D18", ORANGE),
  filled("M300 46c-8-16-31-12-31 6 0 17 20 27 31 37 11-10 31-20 31-37 0-18-23-22-31-6z", RED),
  filled(circle(130, 70, 7) + circle(470, 120, 9), GREEN_LIGHT),
);

/**
 * The const assertion keeps each id as a literal type and the list read-only.
 */
export const BANNERS = [
  { id: "1", drawing: visit },
  { id: "2", drawing: health },
  { id: "3", drawing: family },
] as const;
