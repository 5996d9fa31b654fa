/*
 * Turns observations into the pairs of time and value that the chart draws. The latest reading
 * decides on the unit; the others are converted to it or dropped.
 */
import type { Observation } from "fhir/r4";
import { mainQuantity } from "#/fhir/bloodPressure";
import { readDate } from "#/fhir/dates";
import { observedAt } from "#/fhir/observationTime";
import { readableUnit, valueInUnitOf, vitalSignCode, vitalSignQuantity } from "#/fhir/units";
import type { Reading } from "./curve";

/** What there is to draw of one kind, oldest first and all in one unit: the usual one, else that of the latest. */
export function drawnReadings(readings: readonly Observation[]): { drawn: Reading[]; unit: string } {
  const measured = readings.flatMap((reading) => {
    const quantity = mainQuantity(reading);
    const time = readDate(observedAt(reading) ?? "")?.valueOf();
    // A missing or unreadable date gives no usable `time`, which drops the reading.
    const isDrawn = quantity?.value !== undefined && time && reading.status !== "entered-in-error";
    return isDrawn ? [{ quantity, time, code: vitalSignCode(reading.code) }] : [];
  });
  // Sorts a copy to find the latest, so the order of the input doesn't matter.
  const [latest] = [...measured].sort((a, b) => b.time - a.time);
  if (!latest) return { drawn: [], unit: "" };

  const usual = vitalSignQuantity(latest.code, 0);
  // The usual unit serves only if the latest reading converts to it; otherwise that reading's own
  // unit is taken.
  const shown = valueInUnitOf(usual, latest.quantity) === undefined ? latest.quantity : usual;
  const drawn = measured.flatMap(({ quantity, time }) => {
    const value = valueInUnitOf(shown, quantity);
    return value === undefined ? [] : [{ time, value }];
  });
  return { drawn: drawn.sort((a, b) => a.time - b.time), unit: readableUnit(latest.code, shown) };
}
