import type { Observation, ObservationComponent, Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { joinPresent } from "./tidyText";
import { hasOwnUnit, readableUnit, ucumQuantity } from "./units";

export const BLOOD_PRESSURE_PANEL = "85354-9";
const SYSTOLIC = { code: "8480-6", display: "Systolic blood pressure" };
const DIASTOLIC = { code: "8462-4", display: "Diastolic blood pressure" };

export interface BloodPressure {
  systolic: number;
  diastolic: number;
  /** UCUM code, where it isn't millimetres of mercury. */
  unit?: "kPa";
}

/** No living person's is lower; who writes "13/8" means centimetres of mercury, as is usual in French. */
const LOWEST_SYSTOLIC = 30;

/** Reads "120/80", "120-80 mmHg", "13/8" and "16/10.5 kPa"; nothing where the second isn't the lower one. */
export function parseBloodPressure(text: string): BloodPressure | undefined {
  // "120.80" has two numbers, "12.5/8" as well.
  const numbers = text.match(/\d+(?:[.,]\d(?!\d))?/g)?.map((part) => Number(part.replace(",", "."))) ?? [];
  const [systolic = 0, diastolic = 0] = numbers;
  if (numbers.length !== 2 || diastolic <= 0 || systolic <= diastolic) return undefined;
  if (/kpa/i.test(text)) return { systolic, diastolic, unit: "kPa" };
  if (systolic >= LOWEST_SYSTOLIC) return { systolic, diastolic };
  return { systolic: Math.round(systolic * 10), diastolic: Math.round(diastolic * 10) };
}

export const bloodPressureComponents = ({
  systolic,
  diastolic,
  unit,
}: BloodPressure): ObservationComponent[] =>
  [
    { coding: SYSTOLIC, value: systolic },
    { coding: DIASTOLIC, value: diastolic },
  ].map(({ coding, value }) => ({
    code: { coding: [{ system: FHIR_SYSTEM.LOINC, ...coding }] },
    valueQuantity: ucumQuantity(value, unit ?? "mm[Hg]"),
  }));

const isOf =
  (code: string) =>
  (component: ObservationComponent): boolean =>
    !!component.code.coding?.some((coding) => coding.code === code);

/** The parts of an observation that aren't one of a blood pressure's two values. */
export const otherComponents = ({ component = [] }: Observation) =>
  component.filter((part) => !isOf(SYSTOLIC.code)(part) && !isOf(DIASTOLIC.code)(part));

/** The parts with another blood pressure; what else was measured with it, such as the mean, stays. */
export function withBloodPressure(stored: Observation, pressure: BloodPressure): ObservationComponent[] {
  const parts = bloodPressureComponents(pressure).map((part, index) => ({
    ...part,
    code: stored.component?.find(isOf([SYSTOLIC, DIASTOLIC][index].code))?.code ?? part.code,
  }));
  return [...parts, ...otherComponents(stored)];
}

/** What a curve follows: the value or, where there are several as in a blood pressure, the systolic or first one. */
export const mainQuantity = ({ valueQuantity, component = [] }: Observation): Quantity | undefined =>
  valueQuantity ?? (component.find(isOf(SYSTOLIC.code)) ?? component[0])?.valueQuantity;

/** Both values, which have one unit; nothing unless both are there. */
export function bloodPressureOf({ component = [] }: Observation) {
  const systolic = component.find(isOf(SYSTOLIC.code))?.valueQuantity;
  const diastolic = component.find(isOf(DIASTOLIC.code))?.valueQuantity;
  if (systolic?.value === undefined || diastolic?.value === undefined) return undefined;
  return readableUnit(SYSTOLIC.code, systolic) === readableUnit(DIASTOLIC.code, diastolic)
    ? { systolic, diastolic }
    : undefined;
}

/** As it is typed: "120/80", with its unit where that isn't the usual one. */
export function bloodPressureText(observation?: Observation): string {
  const { systolic, diastolic } = (observation && bloodPressureOf(observation)) ?? {};
  if (!systolic || !diastolic) return "";
  const unit = hasOwnUnit(SYSTOLIC.code, systolic) && readableUnit(SYSTOLIC.code, systolic);
  return joinPresent([`${systolic.value}/${diastolic.value}`, unit || undefined], " ");
}
