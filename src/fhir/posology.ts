import type { Quantity } from "fhir/r4";
import { codedKey } from "#/i18n/keys";
import { DOSE_TYPES, type PrescriptionDosage } from "./dosage";
import { getExtension } from "./helpers";

type Translate = (key: string, values?: Record<string, string | number>) => string;

/** 10 mg are no 10 tablets: tablets are meant only where the dosage says so or names no unit at all. */
export function doseUnitText(dosage: PrescriptionDosage | undefined, translate: Translate): string {
  const tablets = translate("ui.dosage.tablets");
  const type = getExtension(dosage, "dose-type")?.valueCode;
  if (type) return type === "tablets" ? tablets : type;
  const { unit, code }: Quantity = dosage?.doseAndRate?.[0]?.doseQuantity ?? {};
  const { tablets: tablet } = DOSE_TYPES;
  const isTablet = code === tablet.code || unit === tablet.unit;
  return isTablet ? tablets : unit || code || tablets;
}

/** How the medication is taken, in one sentence. */
export function formatDosageInstructionPosology(
  dosage: PrescriptionDosage | undefined,
  translate: Translate,
): string {
  const { frequency, period, periodUnit, duration, durationUnit } = dosage?.timing?.repeat ?? {};
  const unit = (code = "d") => translate(codedKey("ui.dosage.units", code));
  return translate("ui.dosage.posology", {
    dose: dosage?.doseAndRate?.[0]?.doseQuantity?.value || 1,
    doseType: doseUnitText(dosage, translate),
    frequency: frequency || 1,
    period: period || 1,
    periodUnit: unit(periodUnit),
    duration: duration || 1,
    durationUnit: unit(durationUnit),
  });
}

export const formatDosageInstructionInstructions = (dosage?: PrescriptionDosage) =>
  dosage?.patientInstruction;
