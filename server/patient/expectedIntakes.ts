import type { Dosage } from "fhir/r4";
import { dosesPerDay, repeatOf } from "#/fhir/doseTiming";

/** Nothing when the prescription names no rhythm: as for what is taken if needed, or in steps one after the other. */
export function expectedIntakes(dosages: readonly Dosage[] = [], days: number) {
  const isInSteps = new Set(dosages.map(({ sequence }) => sequence)).size > 1;
  const isOpen = dosages.some(
    ({ asNeededBoolean, asNeededCodeableConcept }) => asNeededBoolean || asNeededCodeableConcept,
  );
  if (isInSteps || isOpen) return null;
  const perDay = dosages.map(({ timing }) => dosesPerDay(repeatOf(timing)) ?? Number.NaN);
  const total = perDay.reduce((sum, count) => sum + count, 0) * days;
  return total > 0 ? Math.round(total) : null;
}
