/*
 * Checks how the lens helpers change values, prisms and products without disturbing the rest of a
 * prescription. The first tests call the helpers on a single lens. The later ones follow the path
 * of the form: lensPairs splits the list, a helper changes one pair, and withPair puts it back in
 * its place.
 */
import type { VisionPrescriptionLensSpecification as Lens } from "fhir/r4";
import { unclearNumber } from "#/fhir/unclearNumbers";
import {
  lensPairs,
  type OpticalValue,
  withLensValue,
  withPair,
  withPrismAmount,
  withProduct,
} from "./lenses";

const product = { text: "Lens" };

// Math.round takes halves upwards: -0.125 becomes -12.5 hundredths, then -12, so -0.12 and not
// -0.13. The sum of three 0.05 is slightly above 0.15 in floating point and loses that excess.
// Unclear numbers must pass through unrounded.
test.each<[OpticalValue, number | undefined, number | undefined]>([
  ["sphere", 1.234, 1.23],
  ["sphere", -0.125, -0.12],
  ["cylinder", 0.05 + 0.05 + 0.05, 0.15],
  ["axis", 12.6, 13],
  ["power", undefined, undefined],
  ["add", unclearNumber("1/2"), unclearNumber("1/2")],
  ["axis", unclearNumber("1/2"), unclearNumber("1/2")],
])("%s: %s is kept as %s", (name, typed, kept) => {
  // The lens starts with a power of 1, so the row with `undefined` shows that a value can be
  // cleared.
  const [lens] = withLensValue([{ eye: "left", product, power: 1 }], "left", name, typed);
  expect(lens[name]).toBe(kept);
});

test("a value of an eye without a lens adds the lens, of the same product", () => {
  const left: Lens = { eye: "left", product };
  expect(withLensValue([left], "right", "add", 2)).toEqual([left, { eye: "right", product, add: 2 }]);
});

test("a prism takes its amount in place, and one without a direction goes", () => {
  // The cast is needed because the first prism has no `base`, which the type requires. The missing
  // amount falls back to 0, so the "in" prism stays with 0 instead of being removed.
  const prism = [{ amount: 3 }, { base: "in", amount: 1 }, { base: "up", amount: 2 }] as Lens["prism"];
  const [lens] = withPrismAmount([{ eye: "left", product, prism }], "left", "in", undefined);
  expect(lens.prism).toEqual([
    { base: "in", amount: 0 },
    { base: "up", amount: 2 },
  ]);
});

describe("glasses and contact lenses in one prescription", () => {
  const [glasses, contacts] = [{ text: "Glasses" }, { text: "Contact lenses" }];
  // `brand` and `note` are there to show that fields nobody edits survive each change.
  const lens = (eye: Lens["eye"], kind: Lens["product"], sphere: number): Lens => ({
    eye,
    product: kind,
    sphere,
    brand: "Any",
    note: [{ text: "For reading" }],
  });
  // The two kinds alternate, so the pairs lie at places 0 and 2, and 1 and 3. A helper that relied
  // on neighbouring lenses would fail here.
  const lenses = [
    lens("right", glasses, -2),
    lens("right", contacts, -1.75),
    lens("left", glasses, -3),
    lens("left", contacts, -2.5),
  ];
  const withAt = (place: number, fields: Partial<Lens>) =>
    lenses.map((each, index) => (index === place ? { ...each, ...fields } : each));

  // `change` sees only its pair, while `expected` is the whole prescription after the pair is put
  // back.
  test.each<[name: string, pair: number, change: (pair: Lens[]) => Lens[], expected: Lens[]]>([
    [
      "a value of the glasses",
      0,
      (pair) => withLensValue(pair, "right", "sphere", -2.5),
      withAt(0, { sphere: -2.5 }),
    ],
    [
      "a value of a contact lens",
      1,
      (pair) => withLensValue(pair, "left", "backCurve", 8.6),
      withAt(3, { backCurve: 8.6 }),
    ],
    [
      "a prism",
      0,
      (pair) => withPrismAmount(pair, "left", "in", 1),
      withAt(2, { prism: [{ amount: 1, base: "in" }] }),
    ],
    [
      "the kind of contact lenses",
      1,
      (pair) => withProduct(pair, { text: "Daily lenses" }),
      lenses.map((each) =>
        each.product === contacts ? { ...each, product: { text: "Daily lenses" } } : each,
      ),
    ],
  ])("%s changes nothing else", (_, place, change, expected) => {
    const pairs = lensPairs(lenses);
    expect(pairs).toEqual([
      [lenses[0], lenses[2]],
      [lenses[1], lenses[3]],
    ]);
    expect(withPair(lenses, pairs[place], change(pairs[place]))).toEqual(expected);
  });

  test("a lens that one eye lacks joins its own kind", () => {
    // Leaves out the right lens of the glasses, so the first pair is the left one alone. Given all
    // of `some` instead of that pair, withLensValue would find the right contact lens and change
    // it.
    const [, contact, ...others] = lenses;
    const some = [...others, contact];
    const [pair] = lensPairs(some);
    expect(withPair(some, pair, withLensValue(pair, "right", "sphere", 1))).toEqual([
      ...some,
      { eye: "right", product: glasses, sphere: 1 },
    ]);
  });
});
