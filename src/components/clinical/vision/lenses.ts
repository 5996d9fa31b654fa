import type {
  CodeableConcept,
  VisionPrescriptionLensSpecification as Lens,
  VisionPrescriptionLensSpecificationPrism as Prism,
} from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { isUnclear } from "#/fhir/unclearNumbers";
import { withoutAbsent } from "#/fhir/withoutAbsent";

export type Eye = Lens["eye"];
type Base = Prism["base"];
export type OpticalValue = "sphere" | "cylinder" | "axis" | "add" | "power" | "backCurve";

export const EYES: readonly Eye[] = ["left", "right"];
export const BASES: readonly Base[] = ["up", "down", "in", "out"];

/** The axis is told in whole degrees, everything else in hundredths. */
function rounded(name: OpticalValue, value?: number) {
  if (value === undefined || isUnclear(value)) return value;
  return name === "axis" ? Math.round(value) : Math.round(value * 100) / 100;
}

/**
 * The lenses that are read and changed together: those of both eyes for one product. Glasses and contact lenses may
 * stand in one prescription.
 */
export function lensPairs(lenses: readonly Lens[]): Lens[][] {
  const pairs: Lens[][] = [];
  for (const lens of lenses) {
    const other = pairs.find((pair) => pair.length === 1 && isOtherEye(pair[0], lens));
    if (other) other.push(lens);
    else pairs.push([lens]);
  }
  return pairs.length > 0 ? pairs : [[]];
}

const isOtherEye = (one: Lens, two: Lens) => one.eye !== two.eye && compareObjects(one.product, two.product);

/** The prescription with a changed pair; a lens that was added to the pair follows the others. */
export const withPair = (
  lenses: readonly Lens[],
  pair: readonly Lens[],
  changed: readonly Lens[],
): Lens[] => [
  ...lenses.map((lens) => (pair.includes(lens) ? changed[pair.indexOf(lens)] : lens)),
  ...changed.slice(pair.length),
];

const lensOf = (lenses: readonly Lens[], eye: Eye) => lenses.find((lens) => lens.eye === eye);

export const lensValue = (lenses: readonly Lens[], eye: Eye, name: OpticalValue) =>
  lensOf(lenses, eye)?.[name];

export const prismAmount = (lenses: readonly Lens[], eye: Eye, base: Base) =>
  lensOf(lenses, eye)?.prism?.find((prism) => prism.base === base)?.amount;

/** Changes the lens of one eye, which the prescription may not have yet. */
function withLens(lenses: readonly Lens[], eye: Eye, change: (lens: Lens) => Lens): Lens[] {
  if (lensOf(lenses, eye)) return lenses.map((lens) => (lens.eye === eye ? change(lens) : lens));
  return [...lenses, change({ eye, product: lenses[0]?.product ?? {} })];
}

export const withLensValue = (lenses: readonly Lens[], eye: Eye, name: OpticalValue, value?: number) =>
  withLens(lenses, eye, (lens) => withoutAbsent({ ...lens, [name]: rounded(name, value) }));

export const withPrismAmount = (lenses: readonly Lens[], eye: Eye, base: Base, amount = 0) =>
  withLens(lenses, eye, ({ prism = [], ...lens }) => {
    // An amount without its direction says nothing.
    const directed = prism.filter((each) => each.base);
    const isKnown = directed.some((each) => each.base === base);
    return {
      ...lens,
      prism: isKnown
        ? directed.map((each) => (each.base === base ? { ...each, amount } : each))
        : [...directed, { amount, base }],
    };
  });

/** Both eyes get the same kind of lens. */
export const withProduct = (lenses: readonly Lens[], product: CodeableConcept): Lens[] =>
  lenses.length > 0 ? lenses.map((lens) => ({ ...lens, product })) : EYES.map((eye) => ({ eye, product }));

export const newLenses = (product: CodeableConcept): Lens[] =>
  EYES.map((eye) => ({
    eye,
    product,
    prism: (["up", "in", "down", "out"] as const).map((base) => ({ amount: 0, base })),
  }));
