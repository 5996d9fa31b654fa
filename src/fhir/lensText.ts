import type { VisionPrescription, VisionPrescriptionLensSpecification } from "fhir/r4";
import { joinPresent } from "./tidyText";

const EYES = [
  { eye: "right", abbreviation: "OD" },
  { eye: "left", abbreviation: "OS" },
] as const;

function lensLine(abbreviation: string, lens: VisionPrescriptionLensSpecification) {
  const { sphere, cylinder, axis, add, prism } = lens;
  const [first] = prism ?? [];
  return [
    abbreviation,
    sphere && `${sphere.toFixed(2)} SPH`,
    cylinder && `${cylinder.toFixed(2)}${axis ? ` x ${axis}` : ""}`,
    add && `+${add.toFixed(2)} add`,
    first && `${first.amount?.toFixed(1) ?? ""} p.d. ${first.base?.toUpperCase() ?? ""}`.trim(),
  ]
    .filter(Boolean)
    .join(" ");
}

/** One line an eye, the right one first, as opticians write them in every language. */
export function generateDText(lenses: VisionPrescription["lensSpecification"] = []): string[] {
  if (lenses.length === 0) return [];
  return EYES.map(({ eye, abbreviation }) => {
    const lens = lenses.find((specification) => specification.eye === eye);
    return lens ? lensLine(abbreviation, lens) : `${abbreviation}: No prescription.`;
  });
}

function lensText({ sphere, cylinder, axis, prism }: VisionPrescriptionLensSpecification): string {
  const firstPrism = prism?.[0];
  return [
    sphere && ` ${sphere.toFixed(2)} SPH`,
    cylinder && axis && ` ${cylinder.toFixed(2)} x ${axis}`,
    firstPrism &&
      ` ${joinPresent([firstPrism.amount?.toFixed(1), "p.d.", firstPrism.base?.toUpperCase()], " ")}`,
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
