import type { Observation, ObservationComponent, Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { ucumQuantity } from "./units";

export const BLOOD_PRESSURE_PANEL = "85354-9";
const SYSTOLIC = { code: "8480-6", display: "Systolic blood pressure" };
const DIASTOLIC = { code: "8462-4", display: "Diastolic blood pressure" };

export interface BloodPressure {
  systolic: number;
  diastolic: number;
}

/** Reads "120/80", "120 / 80" and "120-80 mmHg"; nothing where the second isn't the lower one. */
export function parseBloodPressure(text: string): BloodPressure | undefined {
  const numbers = text.match(/\d+/g)?.map(Number) ?? [];
  const [systolic = 0, diastolic = 0] = numbers;
  return numbers.length === 2 && diastolic > 0 && systolic > diastolic ? { systolic, diastolic } : undefined;
}

export const bloodPressureComponents = ({ systolic, diastolic }: BloodPressure): ObservationComponent[] =>
  [
    { coding: SYSTOLIC, value: systolic },
    { coding: DIASTOLIC, value: diastolic },
  ].map(({ coding, value }) => ({
    code: { coding: [{ system: FHIR_SYSTEM.LOINC, ...coding }] },
    valueQuantity: ucumQuantity(value, "mm[Hg]"),
  }));

const componentOf = (observation: Observation | undefined, code: string) =>
  observation?.component?.find((component) => component.code.coding?.some((coding) => coding.code === code));

const componentValue = (observation: Observation | undefined, code: string) =>
  componentOf(observation, code)?.valueQuantity?.value;

/** What a curve follows: the value or, where there are several as in a blood pressure, the systolic or first one. */
export const mainQuantity = (observation: Observation): Quantity | undefined =>
  observation.valueQuantity ??
  (componentOf(observation, SYSTOLIC.code) ?? observation.component?.[0])?.valueQuantity;

/** "120/80", or the empty text unless both values are there. */
export function bloodPressureText(observation?: Observation): string {
  const systolic = componentValue(observation, SYSTOLIC.code);
  const diastolic = componentValue(observation, DIASTOLIC.code);
  return systolic === undefined || diastolic === undefined ? "" : `${systolic}/${diastolic}`;
}
