import dayjs from "dayjs";
import type { CodeableConcept, Observation, Quantity } from "fhir/r4";
import {
  BLOOD_PRESSURE_PANEL,
  bloodPressureText,
  parseBloodPressure,
  withBloodPressure,
} from "./bloodPressure";
import { catalogueEntryFor } from "./catalogueLookup";
import { categoriesOf } from "./categories";
import { FHIR_SYSTEM } from "./constants";
import { readDate } from "./dates";
import { getExtension } from "./extensions";
import { hasResult, withoutResult, withoutValue } from "./observationFields";
import { byObserved, observedAt } from "./observationTime";
import { hasOwnUnit, ucumQuantity, unitText, vitalSignCode, vitalSignQuantity, vitalSignUnit } from "./units";

const CATEGORY = "vital-signs";

export const vitalSignCategory = (label: string): CodeableConcept => ({
  coding: [{ system: FHIR_SYSTEM.OBSERVATION_CATEGORY, code: CATEGORY, display: label }],
  text: label,
});

const isVitalSign = (observation: Observation) => categoriesOf(observation).includes(CATEGORY);

const isOfCode = (code: string) => (observation: Observation) => vitalSignCode(observation.code) === code;

/** A required vital sign that nobody has taken yet. */
export const missingVitalSign = (id: string, code: CodeableConcept): Observation => ({
  resourceType: "Observation",
  id,
  code,
  status: "preliminary",
  extension: [{ url: "mandatory", valueBoolean: true }],
  category: [vitalSignCategory("Vital signs")],
});

/** Whether it only stands for what nobody has taken yet. */
export const isMissing = (observation: Observation) =>
  observation.status === "preliminary" &&
  !!getExtension(observation, "mandatory")?.valueBoolean &&
  !hasResult(observation);

/** The required ones first, in their order, then all others as they stand. */
export function orderVitalSigns(
  observations: readonly Observation[],
  required: readonly string[],
  missing: (code: string) => Observation,
): Observation[] {
  const recorded = observations.filter(isVitalSign);
  const first = required.map((code) => recorded.find(isOfCode(code)) ?? missing(code));
  return [...first, ...recorded.filter((observation) => !first.includes(observation))];
}

/** The one taken before this one; what nobody has taken yet comes last. */
export function previousVitalSign(list: readonly Observation[], observation: Observation) {
  const now = new Date().toISOString();
  const isComparable = ({ id, status }: Observation) =>
    id === observation.id || status !== "entered-in-error";
  return list
    .filter(isOfCode(vitalSignCode(observation.code)))
    .filter(isComparable)
    .map((sign) => ({ sign, effectiveDateTime: observedAt(sign) ?? now }))
    .sort(byObserved)
    .map(({ sign }) => sign)
    .find((_, index, signs) => signs[index - 1]?.id === observation.id);
}

/** A vital sign as it is typed. */
interface VitalSignEntries {
  value: number | undefined;
  pressure: string;
  /** An instant, or "HH:mm" once the user has picked a time. */
  time: string;
}

export const readVitalSign = (observation: Observation, now: string): VitalSignEntries => ({
  value: observation.valueQuantity?.value,
  pressure: bloodPressureText(observation),
  time: observedAt(observation) ?? now,
});

/** Of a sign that has no standard unit the catalogue may know one. */
const catalogueUnit = (code: string) => catalogueEntryFor(undefined, code)?.unit;

const keepsUnit = (code: string, stored?: Quantity) =>
  !!(stored?.unit || stored?.code) && (hasOwnUnit(code, stored) || !vitalSignUnit(code));

/** The unit to show beside the number. */
export function shownUnit(
  { code: storedCode, valueQuantity }: Observation,
  code: string,
): string | undefined {
  if (valueQuantity && vitalSignCode(storedCode) === code && keepsUnit(code, valueQuantity))
    return unitText(valueQuantity);
  return vitalSignUnit(code) ?? unitText({ code: catalogueUnit(code) });
}

function takenQuantity(code: string, value: number, { comparator, ...stored }: Quantity = {}): Quantity {
  if (keepsUnit(code, stored)) return { ...stored, value };
  const unit = vitalSignUnit(code) ? undefined : catalogueUnit(code);
  return unit ? ucumQuantity(value, unit) : vitalSignQuantity(code, value);
}

/** The instant of a picked time, on the day of the stored one. Fails where the time was cleared. */
export function vitalSignTime(time: string, stored?: string): string {
  if (time === stored || time.includes("T")) return time;
  // A month has no time of day.
  if (stored && stored.length < DAY_LENGTH) return stored;
  const [hour, minute] = time.split(":").map(Number);
  const day = (stored && readDate(stored)) || dayjs();
  return day.hour(hour).minute(minute).second(0).millisecond(0).toISOString();
}

const DAY_LENGTH = "2026-03-10".length;

function takenAt(stored: Observation, time: string): Observation {
  const before = observedAt(stored);
  if (time === before) return stored;
  const { effectiveInstant, effectivePeriod, effectiveTiming, ...others } = stored;
  return { ...others, effectiveDateTime: vitalSignTime(time, before) };
}

/** The stored vital sign with what was typed; what was left as it was stays. */
export function withVitalSign(
  stored: Observation,
  code: CodeableConcept,
  { value, pressure, time }: VitalSignEntries,
): Observation {
  const newCode = vitalSignCode(code);
  const isSameCode = vitalSignCode(stored.code) === newCode;
  const sign = { ...takenAt(isSameCode ? stored : withoutResult(stored), time), code };
  const taken: Observation = hasResult(stored) ? sign : { ...sign, status: "registered" };

  if (newCode === BLOOD_PRESSURE_PANEL) {
    const { valueQuantity: _single, ...panel } = taken;
    const parsed = pressure === bloodPressureText(taken) ? undefined : parseBloodPressure(pressure);
    return parsed ? { ...withoutMeaning(panel), component: withBloodPressure(panel, parsed) } : panel;
  }
  if (value === undefined || (isSameCode && value === stored.valueQuantity?.value)) return taken;
  const valueQuantity = takenQuantity(newCode, value, taken.valueQuantity);
  const others = taken.valueQuantity ? taken : withoutValue(taken);
  return { ...withoutMeaning(others), valueQuantity };
}

/** What was said of the earlier value isn't said of the new one. */
function withoutMeaning({ interpretation, dataAbsentReason, ...sign }: Observation): Observation {
  return sign;
}
