/*
 * Checks the colour arithmetic with results worked out by hand: #006D5B on #242424 moves six steps
 * of 0.05 towards white, so its red goes from 0 to 76.5, rounded to 4d.
 */
import { inkOn, layered, readableOn } from "./readable";

test.each([
  ["#fff", "#006D5B", "#006D5B"],
  ["#242424", "#006D5B", "#4d998c"],
  ["#000", "no colour", "no colour"],
])("on %s a text in %s is drawn in %s", (ground, color, expected) => {
  expect(readableOn(ground, color)).toBe(expected);
});

test.each([
  ["#585572", "#fff"],
  ["#0e0", "#111"],
  ["#fff", "#111"],
])("on a fill of %s the ink is %s", (fill, ink) => {
  expect(inkOn(fill)).toBe(ink);
});

test("a translucent layer takes its share of the ground's colour", () => {
  // Each channel goes from 255 a fifth of the way to 0, which is 204, or cc.
  expect(layered("#ffffff", "#000000", 0.2)).toBe("#cccccc");
});
