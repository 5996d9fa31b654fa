/** Outlines on the grid of 24 units that several drawings share. */

export const CALENDAR = "M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-14a2 2 0 0 1 2 -2z";
/**
 * Kept apart from the sheet, so that a tint can fill the sheet alone.
 */
export const CALENDAR_RINGS = "M8 2v3M16 2v3M3 9h18";
export const PAGE =
  "M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.704.706l3.588 3.588A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z";
export const PAGE_FOLD = "M14 2v5a1 1 0 0 0 1 1h5";
/**
 * The sheet is open between 8 4 and 16 4, so no line runs through the clip.
 */
export const CLIPBOARD =
  "M9 2h6a1 1 0 0 1 1 1v2a1 1 0 0 1 -1 1h-6a1 1 0 0 1 -1 -1v-2a1 1 0 0 1 1 -1zM16 4h2a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h2";
/**
 * The closed sheet for tints. Filling CLIPBOARD instead would leave a notch where the clip
 * overlaps it, because of the even-odd rule.
 */
export const CLIPBOARD_AREA = "M6 4h12a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z";
export const BUBBLE =
  "M22 17a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 21.286V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2z";
export const SHIELD =
  "M20 13c0 5-3.5 7.5-7.66 8.95a1 1 0 0 1-.67-.01C7.5 20.5 4 18 4 13V6a1 1 0 0 1 1-1c2 0 4.5-1.2 6.24-2.72a1.17 1.17 0 0 1 1.52 0C14.51 3.81 17 5 19 5a1 1 0 0 1 1 1z";
/**
 * Two half circles, since SVG drops an arc that ends where it starts.
 */
export const RING = "M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0";
export const SMALL_HEAD = "M5 8a5 5 0 1 0 10 0a5 5 0 1 0 -10 0";
export const TICK = "M16 9l-5.5 5.5L8 12";
export const PILL = "M10.5 20.5l10-10a4.95 4.95 0 1 0-7-7l-10 10a4.95 4.95 0 1 0 7 7";
