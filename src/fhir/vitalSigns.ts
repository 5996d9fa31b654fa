import dayjs from "dayjs";
import type { CodeableConcept, Observation } from "fhir/r4";
import {
  BLOOD_PRESSURE_PANEL,
  bloodPressureComponents,
  bloodPressureText,
  parseBloodPressure,
} from "./bloodPressure";
import { FHIR_SYSTEM } from "./constants";
import { readDate } from "./dates";
import { codeableConceptCode } from "./display";
import { hasOwnUnit, vitalSignQuantity, vitalSignUnit } from "./units";

const CATEGORY = "vital-signs";

export const vitalSignCategory = (label: string): CodeableConcept => ({
  coding: [{ system: FHIR_SYSTEM.OBSERVATION_CATEGORY, code: CATEGORY, display: label }],
  text: label,
});

const isVitalSign = ({ category = [] }: Observation) =>
  category.some((concept) => codeableConceptCode(concept) === CATEGORY);

const isOfCode = (code: string) => (observation: Observation) =>
  codeableConceptCode(observation.code) === code;

/** A required vital sign that nobody has taken yet. */
export const missingVitalSign = (id: string, code: CodeableConcept): Observation => ({
  resourceType: "Observation",
  id,
  code,
  status: "preliminary",
  extension: [{ url: "mandatory", valueBoolean: true }],
  category: [vitalSignCategory("Vital signs")],
});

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

/** The one taken before this one. */
export function previousVitalSign(list: readonly Observation[], observation: Observation) {
  const now = Date.now();
  const time = ({ effectiveDateTime = "" }: Observation) => readDate(effectiveDateTime)?.valueOf() ?? now;
  const same = list.filter(isOfCode(codeableConceptCode(observation.code)));
  const inOrder = same.sort((a, b) => time(a) - time(b));
  return inOrder[inOrder.findIndex(({ id }) => id === observation.id) - 1];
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
  time: observation.effectiveDateTime ?? now,
});

/** The unit to show beside the number. */
export function shownUnit(stored: Observation, code: string): string | undefined {
  const { valueQuantity } = stored;
  const isStoredCode = codeableConceptCode(stored.code) === code;
  return isStoredCode && hasOwnUnit(code, valueQuantity)
    ? valueQuantity?.unit || valueQuantity?.code
    : vitalSignUnit(code);
}

/** The instant of a picked time, on the day of the stored one. Fails where the time was cleared. */
export function vitalSignTime(time: string, stored?: string): string {
  if (time === stored || time.includes("T")) return time;
  const [hour, minute] = time.split(":").map(Number);
  const day = (stored && readDate(stored)) || dayjs();
  return day.hour(hour).minute(minute).second(0).millisecond(0).toISOString();
}

/** The stored vital sign with what was typed; what was left as it was stays. */
export function withVitalSign(
  stored: Observation,
  code: CodeableConcept,
  entries: VitalSignEntries,
): Observation {
  const { value, pressure, time } = entries;
  const newCode = codeableConceptCode(code);
  const taken: Observation = {
    ...stored,
    code,
    status: "registered",
    effectiveDateTime: vitalSignTime(time, stored.effectiveDateTime),
  };
  if (newCode === BLOOD_PRESSURE_PANEL) {
    const { valueQuantity: _single, ...panel } = taken;
    const parsed = pressure === bloodPressureText(stored) ? undefined : parseBloodPressure(pressure);
    return parsed ? { ...panel, component: bloodPressureComponents(parsed) } : panel;
  }
  const isSameCode = codeableConceptCode(stored.code) === newCode;
  const isSameValue = isSameCode && value === stored.valueQuantity?.value;
  if (value === undefined || isSameValue) return taken;
  const keepsUnit = isSameCode && hasOwnUnit(newCode, stored.valueQuantity);
  return {
    ...taken,
    valueQuantity: keepsUnit ? { ...stored.valueQuantity, value } : vitalSignQuantity(newCode, value),
  };
}
