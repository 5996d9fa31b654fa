import type { Dosage, MedicationRequest } from "fhir/r4";
import { dosesPerDay, repeatOf } from "#/fhir/doseTiming";
import { DAY } from "../dates";

type Treatment = Pick<MedicationRequest, "authoredOn" | "dosageInstruction">;

/**
 * How many doses were due since then. Nothing when the prescription names no rhythm: as for what is taken if needed,
 * or in steps one after the other.
 */
export function expectedIntakes(
  { authoredOn, dosageInstruction: dosages = [] }: Treatment,
  since: number,
  now: number,
) {
  const isInSteps = new Set(dosages.map(({ sequence }) => sequence)).size > 1;
  const isOpen = dosages.some(
    ({ asNeededBoolean, asNeededCodeableConcept }) => asNeededBoolean || asNeededCodeableConcept,
  );
  if (isInSteps || isOpen) return null;

  /** The first dose is due as the treatment begins. */
  function dueBy(time: number, { timing }: Dosage) {
    const repeat = repeatOf(timing);
    const begin = Date.parse(repeat.boundsPeriod?.start ?? authoredOn ?? "") || 0;
    const perDay = dosesPerDay(repeat) ?? Number.NaN;
    return time < begin ? 0 : Math.floor(((time - begin) / DAY) * perDay) + 1;
  }

  const total = dosages.reduce((sum, dosage) => sum + dueBy(now, dosage) - dueBy(since, dosage), 0);
  return total > 0 ? total : null;
}
