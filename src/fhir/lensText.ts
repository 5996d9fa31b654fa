/*
 * Writes lens prescriptions as short lines in two layouts that share the same number formatting.
 * The full layout gives a line to each lens and says so where an eye has none; the brief one takes
 * the first lens of each eye, skips an eye without one and joins the lines into one string. Both
 * walk the table of eyes and pick lenses from it, which puts the right eye first and leaves out a
 * lens that names neither eye.
 */
import type {
  VisionPrescriptionLensSpecification as Lens,
  VisionPrescription,
  VisionPrescriptionLensSpecificationPrism,
} from "fhir/r4";
import { formatQuantity } from "./numbers";
import { joinPresent } from "./tidyText";

const EYES = [
  { eye: "right", abbreviation: "OD" },
  { eye: "left", abbreviation: "OS" },
] as const;

/** With at least so many decimals, and never rounded: the lens is ground from it. */
function exact(value: number, decimals: number): string {
  const text = value.toFixed(decimals);
  // With two decimals, -1.25 gives "-1.25", which reads back as the same number and is used. 1.125
  // would lose its last digit, so it is written as "1.125".
  return Number(text) === value ? text : String(value);
}

const prismText = ({ amount, base }: Partial<VisionPrescriptionLensSpecificationPrism>) =>
  joinPresent([amount !== undefined && exact(amount, 1), "p.d.", base?.toUpperCase()], " ");

/** What a lens has beside its optical values: "OD DIA 14.2, blue". */
export function lensDetails({ eye, diameter, duration, color, brand, note }: Lens): string {
  const details = [
    diameter && `DIA ${diameter}`,
    formatQuantity(duration),
    color,
    brand,
    ...(note ?? []).map(({ text }) => text),
  ];
  const text = joinPresent(details, ", ");
  // Empty details give an empty text, not an abbreviation standing alone.
  return text && `${EYES.find((each) => each.eye === eye)?.abbreviation} ${text}`;
}

function lensLine(abbreviation: string, lens: Lens) {
  const { sphere, cylinder, axis, add, power, backCurve, diameter, prism = [] } = lens;
  return [
    abbreviation,
    sphere && `${exact(sphere, 2)} SPH`,
    cylinder && `${exact(cylinder, 2)}${axis ? ` x ${axis}` : ""}`,
    add && `${add > 0 ? "+" : ""}${exact(add, 2)} add`,
    power && `${exact(power, 2)} PWR`,
    backCurve && `BC ${backCurve}`,
    diameter && `DIA ${diameter}`,
    ...prism.filter(({ amount }) => amount).map(prismText),
  ]
    .filter(Boolean)
    .join(" ");
}

/** One line a lens, those of the right eye first, as opticians write them in every language. */
export function generateDText(lenses: VisionPrescription["lensSpecification"] = []): string[] {
  // Without this, an empty list would tell of both eyes that they have no prescription.
  if (lenses.length === 0) return [];
  return EYES.flatMap(({ eye, abbreviation }) => {
    const own = lenses.filter((lens) => lens.eye === eye);
    return own.length > 0
      ? own.map((lens) => lensLine(abbreviation, lens))
      : [`${abbreviation}: No prescription.`];
  });
}

function lensText({ sphere, cylinder, axis, prism }: Lens): string {
  const firstPrism = prism?.[0];
  // Each part brings its own leading space, so they join without one, and a lens with none of
  // these values adds nothing to the abbreviation.
  return [
    sphere && ` ${exact(sphere, 2)} SPH`,
    cylinder && axis && ` ${exact(cylinder, 2)} x ${axis}`,
    firstPrism && ` ${prismText(firstPrism)}`,
  ]
    .filter(Boolean)
    .join("");
}

/** One line an eye, the right one first. */
export const formatVisionPrescription = (prescription?: VisionPrescription) =>
  EYES.flatMap(({ eye, abbreviation }) => {
    const lens = prescription?.lensSpecification?.find((specification) => specification.eye === eye);
    return lens ? [`${abbreviation}${lensText(lens)}`] : [];
  }).join("\n");
