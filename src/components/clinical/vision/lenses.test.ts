import type { VisionPrescriptionLensSpecification as Lens } from "fhir/r4";
import { type OpticalValue, withLensValue, withPrismAmount } from "./lenses";

const product = { text: "Lens" };

test.each<[OpticalValue, number | undefined, number | undefined]>([
  ["sphere", 1.234, 1.23],
  ["sphere", -0.125, -0.12],
  ["cylinder", 0.05 + 0.05 + 0.05, 0.15],
  ["axis", 12.6, 13],
  ["power", undefined, undefined],
])("%s: %s is kept as %s", (name, typed, kept) => {
  const [lens] = withLensValue([{ eye: "left", product, power: 1 }], "left", name, typed);
  expect(lens[name]).toBe(kept);
});

test("a value of an eye without a lens adds the lens, of the same product", () => {
  const left: Lens = { eye: "left", product };
  expect(withLensValue([left], "right", "add", 2)).toEqual([left, { eye: "right", product, add: 2 }]);
});

test("a prism takes its amount in place, and one without a direction goes", () => {
  const prism = [{ amount: 3 }, { base: "in", amount: 1 }, { base: "up", amount: 2 }] as Lens["prism"];
  const [lens] = withPrismAmount([{ eye: "left", product, prism }], "left", "in", undefined);
  expect(lens.prism).toEqual([
    { base: "in", amount: 0 },
    { base: "up", amount: 2 },
  ]);
});
