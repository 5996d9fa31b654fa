import type { Dosage } from "fhir/r4";
import { compareObjects } from "./compare";
import { normalizedDosage, type PrescriptionDosage } from "./dosage";
import { hasOwnWords, isFullyStated } from "./posology";
import { statedPosology } from "./statedPosology";

/**
 * What a save makes of a dosage. The numbers that a stored one leaves open stay open unless they were typed, and its
 * sentence is written anew with them: a patient must not read two doses. What was typed in it by then stays.
 */
export function editedDosage(
  dosage: PrescriptionDosage,
  stored: PrescriptionDosage | undefined,
): PrescriptionDosage {
  const hasSameFields = isSameButForWords(dosage, stored);
  if (hasSameFields && dosage.text === stored?.text) return dosage;
  const isDoctors = hasOwnWords(stored) && !!dosage.text?.trim() && !hasOldWords(dosage, stored);
  const complete = hasSameFields ? dosage : completed(withoutEmptyLength(dosage), stored);
  return isDoctors ? complete : { ...complete, text: statedPosology(complete) || undefined };
}

/** Whether a dosage still has its stored sentence, though its fields tell something else by now. */
export const hasOldWords = (dosage: PrescriptionDosage, stored: PrescriptionDosage = {}): boolean =>
  !!stored.text &&
  dosage.text === stored.text &&
  statedPosology(dosage, "en") !== statedPosology(stored, "en");

const completed = (dosage: PrescriptionDosage, stored: PrescriptionDosage | undefined) =>
  !stored || isFullyStated(stored) ? normalizedDosage(dosage, dosage.text ?? "") : withRate(dosage);

/** Whether two dosages say the same but for what is told in words, which no number depends on. */
export const isSameButForWords = (dosage: Dosage, stored?: Dosage) =>
  compareObjects(fieldsOf(dosage), fieldsOf(stored));

const fieldsOf = ({ text: _text, patientInstruction: _instruction, ...fields }: Dosage = {}) => fields;

/** The unit of a length that was emptied only waited for the next number. */
function withoutEmptyLength(dosage: PrescriptionDosage): PrescriptionDosage {
  const { boundsDuration, ...others } = dosage.timing?.repeat ?? {};
  return !boundsDuration || boundsDuration.value
    ? dosage
    : { ...dosage, timing: { ...dosage.timing, repeat: others } };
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
