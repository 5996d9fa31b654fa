import type { Quantity } from "fhir/r4";
import { codedKey } from "#/i18n/keys";
import { formatQuantity } from "./display";
import { DOSE_TYPES, type PrescriptionDosage } from "./dosage";
import { getExtension } from "./helpers";

type Translate = (key: string, values?: Record<string, string | number>) => string;

/** 10 mg are no 10 tablets: tablets are meant only where the dosage says so or names no unit at all. */
export function doseUnitText(dosage: PrescriptionDosage | undefined, translate: Translate): string {
  const tablets = translate("ui.dosage.tablets");
  const type = getExtension(dosage, "dose-type")?.valueCode;
  if (type) return type === "tablets" ? tablets : type;
  const dose = dosage?.doseAndRate?.[0]?.doseQuantity;
  return isInTablets(dose) ? tablets : dose?.unit || dose?.code || tablets;
}

const isInTablets = ({ unit, code }: Quantity = {}) =>
  code === DOSE_TYPES.tablets.code || unit === DOSE_TYPES.tablets.unit;

/** Such as "2 tablets", with no unit where none is stored. */
export const doseText = (dose: Quantity, translate: Translate) =>
  dose.value !== undefined && isInTablets(dose)
    ? translate("ui.dosage.tablet", { count: dose.value })
    : formatQuantity(dose).toLowerCase();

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

/** The same of a stored dosage. What it leaves open isn't filled in: a patient would follow it. */
export function readPosology(dosage: PrescriptionDosage | undefined, translate: Translate): string {
  const dose = dosage?.doseAndRate?.[0]?.doseQuantity;
  const { frequency, period, duration } = dosage?.timing?.repeat ?? {};
  if (dose?.value && frequency && period && duration)
    return formatDosageInstructionPosology(dosage, translate);
  return dosage?.text || formatQuantity(dose);
}

export const formatDosageInstructionInstructions = (dosage?: PrescriptionDosage) =>
  dosage?.patientInstruction;
