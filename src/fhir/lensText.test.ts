/*
 * Pins the exact lines of both lens layouts, down to spacing, decimals and the order of the eyes.
 */
import { formatVisionPrescription, generateDText } from "./lensText";

test("each eye has its line, a missing one included", () => {
  expect(
    generateDText([
      {
        product: {},
        eye: "right",
        sphere: -1.25,
        cylinder: -0.5,
        axis: 90,
        add: 2,
        prism: [
          { amount: 1, base: "up" },
          { amount: 1.75, base: "in" },
        ],
      },
    ]),
  ).toEqual(["OD -1.25 SPH -0.50 x 90 +2.00 add 1.0 p.d. UP 1.75 p.d. IN", "OS: No prescription."]);
  // The sphere of 0 is left out, and a cylinder without an axis stands without its "x" part.
  expect(generateDText([{ product: {}, eye: "left", sphere: 0, cylinder: -0.5 }])).toEqual([
    "OD: No prescription.",
    "OS -0.50",
  ]);
  // Two lenses for one eye give two lines in the order given, and the prism of 0 is dropped.
  expect(
    generateDText([
      {
        product: {},
        eye: "right",
        sphere: -2,
        prism: [
          { amount: 0, base: "up" },
          { amount: 1, base: "in" },
        ],
      },
      { product: {}, eye: "right", power: -1.75, backCurve: 8.6, diameter: 14.2 },
      { product: {}, eye: "left", sphere: -3 },
    ]),
  ).toEqual(["OD -2.00 SPH 1.0 p.d. IN", "OD -1.75 PWR BC 8.6 DIA 14.2", "OS -3.00 SPH"]);
  // With no lenses at all, neither eye gets its "No prescription." line.
  expect(generateDText([])).toEqual([]);
});

test("writes one line for each eye that has a lens, the right one first", () => {
  // The left lens comes first here to show that the order is that of the eyes, not of the list.
  const text = formatVisionPrescription({
    resourceType: "VisionPrescription",
    lensSpecification: [
      { eye: "left", product: {}, sphere: 0.75, prism: [{ amount: 1, base: "in" }] },
      { eye: "right", product: {}, sphere: -1.25, cylinder: -0.5, axis: 90 },
    ],
  } as unknown as Parameters<typeof formatVisionPrescription>[0]);
  expect(text).toBe("OD -1.25 SPH -0.50 x 90\nOS 0.75 SPH 1.0 p.d. IN");
});
