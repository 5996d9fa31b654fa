import type { Observation } from "fhir/r4";
import { codeableConceptDisplay, displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { withoutResult } from "#/fhir/observationFields";
import { vitalSignCode } from "#/fhir/units";

/** The kinds of vital sign to choose from, those first that the tenant puts first. */
export function orderedKinds(kinds: OptionsMap, preferred: readonly string[] = []): OptionsMap {
  const first = preferred.flatMap((code) => {
    const label = displayCodeableConcept(code, kinds);
    return label ? [[code, label]] : [];
  });
  return { ...Object.fromEntries(first), ...withoutKeys(kinds, preferred) };
}

const withoutKeys = (kinds: OptionsMap, codes: readonly string[]): OptionsMap =>
  Object.fromEntries(Object.entries(kinds).filter(([code]) => !codes.includes(code)));

/** The same with the kinds that only the readings know. */
export function vitalSignOptions(kinds: OptionsMap, readings: readonly Observation[]): OptionsMap {
  const unknown = readings
    .map(({ code }) => [vitalSignCode(code), codeableConceptDisplay(code)])
    .filter(([code]) => code && !Object.hasOwn(kinds, code));
  return unknown.length > 0 ? { ...kinds, ...Object.fromEntries(unknown) } : kinds;
}

/** The kind to show: the current one or, if there is no reading of it, the first that has some. */
export function vitalSignWithData(kinds: OptionsMap, readings: readonly Observation[], current = ""): string {
  const read = new Set(readings.map(({ code }) => vitalSignCode(code)));
  if (current && read.has(current)) return current;
  return Object.keys(kinds).find((code) => read.has(code)) ?? current;
}

/** Those of the kinds that have changed over time, if there are any: they have more to show at first. */
export function readingsWithCourse(readings: readonly Observation[]): readonly Observation[] {
  const count = new Map<string, number>();
  for (const { code } of readings) {
    const kind = vitalSignCode(code);
    count.set(kind, (count.get(kind) ?? 0) + 1);
  }
  const followed = readings.filter(({ code }) => (count.get(vitalSignCode(code)) ?? 0) > 1);
  return followed.length > 0 ? followed : readings;
}

/** The readings of a kind, also those taken as part of another one, as a systolic pressure is. */
export const readingsOf = (kind: string, readings: readonly Observation[]): Observation[] =>
  readings.flatMap((reading) => {
    if (vitalSignCode(reading.code) === kind) return reading;
    const part = reading.component?.find(({ code }) => vitalSignCode(code) === kind);
    return part ? { ...withoutResult(reading), ...part } : [];
  });
