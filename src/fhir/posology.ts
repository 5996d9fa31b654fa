import type { Quantity } from "fhir/r4";
import { codedKey } from "#/i18n/keys";
import { DOSE_TYPES, type PrescriptionDosage } from "./dosage";
import { getExtension } from "./extensions";
import { formatQuantity } from "./numbers";

export type Translate = (key: string, values?: Record<string, string | number>) => string;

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

/** Whether a dosage has every number of the sentence. */
export function isFullyStated(dosage?: PrescriptionDosage): boolean {
  const { frequency, period, duration } = dosage?.timing?.repeat ?? {};
  return !!(dosage?.doseAndRate?.[0]?.doseQuantity?.value && frequency && period && duration);
}

/** In plain words, with what the dosage states and no more: a patient would follow what was filled in. */
export function statedPosology(dosage: PrescriptionDosage | undefined, translate: Translate): string {
  const { frequency, period, periodUnit = "d", duration, durationUnit = "d" } = dosage?.timing?.repeat ?? {};
  const dose = dosage?.doseAndRate?.[0]?.doseQuantity?.value;
  // The standard means once where a period alone is given.
  const times = (frequency || period) && translate("ui.dosage.stated.times", { count: frequency || 1 });
  const rate = period && translate(codedKey("ui.dosage.stated.every", periodUnit), { count: period });
  const parts = [
    dose && translate("ui.dosage.stated.dose", { dose: statedDose(dose, dosage, translate) }),
    [times, rate].filter(Boolean).join(" "),
    duration && translate(codedKey("ui.dosage.stated.for", durationUnit), { count: duration }),
  ];
  const sentence = parts.filter(Boolean).join(", ");
  return sentence && `${sentence[0].toUpperCase()}${sentence.slice(1)}.`;
}

function statedDose(dose: number, dosage: PrescriptionDosage | undefined, translate: Translate) {
  const unit = doseUnitText(dosage, translate);
  const isTablets = unit === translate("ui.dosage.tablets");
  return isTablets ? translate("ui.dosage.tablet", { count: dose }) : `${dose} ${unit}`;
}

/** How a stored dosage reads: in the doctor's own words where its numbers don't tell everything. */
export function readPosology(dosage: PrescriptionDosage | undefined, translate: Translate): string {
  return (!isFullyStated(dosage) && dosage?.text) || statedPosology(dosage, translate);
}

export const formatDosageInstructionInstructions = (dosage?: PrescriptionDosage) =>
  dosage?.patientInstruction;
