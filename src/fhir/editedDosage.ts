import { compareObjects } from "./compare";
import { normalizedDosage, type PrescriptionDosage } from "./dosage";
import { formatDosageInstructionPosology, isFullyStated, statedPosology, type Translate } from "./posology";

/** What a save makes of a dosage. The numbers that a stored one leaves open stay open unless they were typed. */
export function editedDosage(
  dosage: PrescriptionDosage,
  stored: PrescriptionDosage | undefined,
  translate: Translate,
): PrescriptionDosage {
  if (compareObjects(dosage, stored)) return dosage;
  if (!stored || isFullyStated(stored))
    return normalizedDosage(dosage, formatDosageInstructionPosology(dosage, translate));

  const hasSameNumbers =
    compareObjects(dosage.doseAndRate, stored.doseAndRate) && compareObjects(dosage.timing, stored.timing);
  if (hasSameNumbers) return dosage;
  const complete = withRate(dosage);
  return { ...complete, text: statedPosology(complete, translate) };
}

/** A number stands with the unit that the form showed beside it. */
function withRate(dosage: PrescriptionDosage): PrescriptionDosage {
  const { repeat } = dosage.timing ?? {};
  if (!repeat) return dosage;
  const { frequency, period = 1, periodUnit = "d", duration, durationUnit = "d" } = repeat;
  return {
    ...dosage,
    timing: {
      ...dosage.timing,
      repeat: {
        ...repeat,
        ...((frequency || repeat.period) && { period, periodUnit }),
        ...(duration && { durationUnit }),
      },
    },
  };
}
