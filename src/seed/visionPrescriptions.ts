/*
 * Builds four FHIR vision prescriptions from two ready-made pairs of lenses. `lens` describes one
 * eye, and `prescription` adds the patient, the prescriber and the provider. Prescriptions with
 * the same pair share one array, so don't edit a lens in place.
 */
import type { VisionPrescription, VisionPrescriptionLensSpecification } from "fhir/r4";
import { assignedProvider } from "./assignedProvider";
import { concept, reference } from "./elements";
import type { PersonId } from "./names";

type Lens = Pick<
  VisionPrescriptionLensSpecification,
  "sphere" | "cylinder" | "axis" | "add" | "power" | "backCurve"
>;

/**
 * The last argument gives the prism amounts by position: up, down, in, out. [-0.45, 1.75, -0.15,
 * 0.15] thus becomes up -0.45, down 1.75, in -0.15 and out 0.15. All four entries are written,
 * even for an amount of zero.
 */
function lens(
  eye: "left" | "right",
  values: Lens,
  [up, down, inward, outward]: [number, number, number, number],
): VisionPrescriptionLensSpecification {
  return {
    eye,
    product: concept("lens"),
    ...values,
    prism: [
      { base: "up", amount: up },
      { base: "down", amount: down },
      { base: "in", amount: inward },
      { base: "out", amount: outward },
    ],
  };
}

const STRONG = [
  lens(
    "left",
    { sphere: 0.1, cylinder: 0.4, axis: 0.15, add: -0.1, power: -0.25, backCurve: -0.4 },
    [-0.45, 1.75, -0.15, 0.15],
  ),
  lens(
    "right",
    { sphere: -1.1, cylinder: -0.2, axis: -0.85, add: 1.5, power: 0.15, backCurve: 0.5 },
    [-1.45, 0.75, -1.15, 1.15],
  ),
];

const WEAK = [
  lens(
    "left",
    { sphere: 0.1, cylinder: 0.2, axis: 0.05, add: -0.5, power: -0.15, backCurve: -0.2 },
    [-1.45, 0.75, -1.15, 1.15],
  ),
  lens(
    "right",
    { sphere: -0.1, cylinder: -0.2, axis: -0.05, add: 0.5, power: 0.15, backCurve: 0.2 },
    [-0.45, 1.75, -0.15, 0.15],
  ),
];

/**
 * `written` fills both `created` and `dateWritten`, so the two can't differ. Without a last
 * argument the lenses are `STRONG`; only prescription 003 passes `WEAK`. Patient and prescriber
 * have the same type, so swapping them would still compile.
 */
function prescription(
  number: string,
  written: string,
  patient: PersonId,
  prescriber: PersonId,
  status: VisionPrescription["status"],
  provider: string,
  lensSpecification = STRONG,
): VisionPrescription {
  return {
    id: `visionprescription-${number}`,
    created: written,
    dateWritten: written,
    lensSpecification,
    patient: reference(`Patient/${patient}`),
    prescriber: reference(`Practitioner/${prescriber}`),
    resourceType: "VisionPrescription",
    status,
    extension: [assignedProvider(provider)],
  };
}

export const VISION_PRESCRIPTIONS: VisionPrescription[] = [
  prescription("001", "2025-01-06", "patient-003", "practitioner-007", "active", "organization-900"),
  prescription("002", "2025-01-30", "patient-002", "practitioner-007", "draft", "organization-901"),
  prescription("003", "2024-12-30", "patient-001", "practitioner-019", "active", "organization-900", WEAK),
  prescription("004", "2025-02-06", "patient-002", "practitioner-020", "draft", "organization-901"),
];
