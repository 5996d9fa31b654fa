import type { Dosage } from "fhir/r4";
import { isStoredAlike } from "./compare";
import { normalizedDosage, type PrescriptionDosage } from "./dosage";
import { hasOwnWords, isFullyStated } from "./posology";
import { statedPosology } from "./statedPosology";
import { holdsUnclear } from "./unclearNumbers";

/**
 * What a save makes of a dosage. The numbers that a stored one leaves open stay open unless they were typed, and its
 * sentence is written anew only where it said what the numbers said.
 */
export function editedDosage(
  dosage: PrescriptionDosage,
  stored: PrescriptionDosage | undefined,
): PrescriptionDosage {
  const hasSameFields = isSameButForWords(dosage, stored);
  if (hasSameFields && dosage.text === stored?.text) return dosage;
  const isDoctors = hasOwnWords(stored) && !!dosage.text?.trim();
  const complete = hasSameFields ? dosage : completed(dosage, stored);
  return isDoctors ? complete : { ...complete, text: statedPosology(complete) || undefined };
}

/**
 * A dosage that was changed. A sentence in a doctor's own words follows its numbers, as nobody must read two doses; what
 * was typed behind it stays.
 */
export function retoldDosage(
  changed: PrescriptionDosage,
  latest: PrescriptionDosage,
  stored: PrescriptionDosage | undefined,
): PrescriptionDosage {
  if (!hasOwnWords(stored)) return changed;
  const [before, now] = [latest, changed].map((dosage) => sentenceOf(dosage, stored));
  if (before === now) return changed;
  const added = isSentenceKept(latest, stored) ? latest.text?.slice(before.length) : "";
  return { ...changed, text: now + (added ?? "") };
}

/** Whether nothing was typed in a doctor's sentence, but for what stands behind it. */
export const isSentenceKept = (dosage: PrescriptionDosage, stored: PrescriptionDosage | undefined) =>
  (dosage.text ?? "").startsWith(sentenceOf(dosage, stored));

/** What the numbers tell, where the stored sentence doesn't tell it in words of its own. */
function sentenceOf(dosage: PrescriptionDosage, stored: PrescriptionDosage = {}): string {
  const { text = "" } = stored;
  const told = holdsUnclear(dosage) ? "…" : statedPosology(completed(dosage, stored));
  const tellsIt = told !== "" && text.startsWith(told);
  return isSameButForWords(dosage, stored) && !tellsIt ? text : told;
}

function completed(edited: PrescriptionDosage, stored: PrescriptionDosage | undefined) {
  const dosage = withoutEmptyLength(edited);
  return !stored || isFullyStated(stored) ? normalizedDosage(dosage, dosage.text ?? "") : withRate(dosage);
}

/** Whether two dosages say the same but for what is told in words, which no number depends on. */
export const isSameButForWords = (dosage: Dosage, stored?: Dosage) =>
  isStoredAlike(fieldsOf(dosage), fieldsOf(stored));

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
