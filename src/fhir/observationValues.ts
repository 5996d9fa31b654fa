import type { CodeableConcept, Observation, ObservationComponent, Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { formatQuantity } from "./display";
import { ownEntry } from "./ownEntry";

/** What the result fields of a form hold. */
export interface ObservationValueInput {
  /** May begin with a comparator. */
  text: string;
  /** A UCUM code or a typed unit; empty when none. */
  unit: string;
  /** A code of `QUALITATIVE_VALUES`; empty when none. */
  coded: string;
}

type ObservationValue = Pick<Observation, "valueCodeableConcept" | "valueQuantity" | "valueString" | "note">;

export interface BloodPressure {
  systolic: number;
  diastolic: number;
}

/** UCUM code → label in the picker of laboratory units. */
export const LAB_UNITS: Record<string, string> = {
  "g/L": "g/L",
  "g/dL": "g/dL",
  "mg/L": "mg/L",
  "mg/dL": "mg/dL",
  "mmol/L": "mmol/L",
  "umol/L": "µmol/L",
  "mEq/L": "mEq/L",
  "U/L": "U/L",
  "[IU]/L": "UI/L",
  "m[IU]/mL": "mUI/mL",
  "u[IU]/mL": "µUI/mL",
  "ng/mL": "ng/mL",
  "pg/mL": "pg/mL",
  "%": "%",
  "10*3/uL": "10³/µL",
  "10*6/uL": "10⁶/µL",
  "10*9/L": "10⁹/L",
  "10*12/L": "10¹²/L",
  "/uL": "/µL",
  fL: "fL",
  pg: "pg",
  "mm/h": "mm/h",
  s: "s",
  "mL/min": "mL/min",
  "1": "—",
};

/** Units as people type them, in lower case → UCUM code. */
export const UNIT_ALIASES: Record<string, string> = {
  "µmol/l": "umol/L",
  "ui/l": "[IU]/L",
  "iu/l": "[IU]/L",
  "mui/ml": "m[IU]/mL",
  "µui/ml": "u[IU]/mL",
  "g/l": "g/L",
  "giga/l": "10*9/L",
  "g/24h": "g/(24.h)",
  "/mm3": "/uL",
  "mm/1h": "mm/h",
};

export const BLOOD_PRESSURE_PANEL = "85354-9";
const SYSTOLIC = { code: "8480-6", display: "Systolic blood pressure" };
const DIASTOLIC = { code: "8462-4", display: "Diastolic blood pressure" };

/** LOINC code of a vital sign → UCUM code of its unit. */
export const VITAL_SIGN_STANDARD_UNITS: Record<string, string> = {
  /** Body weight */
  "29463-7": "kg",
  /** Body temperature */
  "8310-5": "Cel",
  /** Heart rate */
  "8867-4": "/min",
  [SYSTOLIC.code]: "mm[Hg]",
  [DIASTOLIC.code]: "mm[Hg]",
  [BLOOD_PRESSURE_PANEL]: "mm[Hg]",
  /** Respiratory rate */
  "9279-1": "/min",
  /** Body height */
  "8302-2": "cm",
  /** Oxygen saturation */
  "2708-6": "%",
  /** Head circumference */
  "9843-4": "cm",
  /** Body mass index */
  "39156-5": "kg/m2",
};

/** Labels written beside a value; a code that isn't here is its own label. */
export const UNIT_LABELS: Record<string, string> = { ...LAB_UNITS, "1": "", Cel: "°C", "mm[Hg]": "mmHg" };

/** SNOMED CT code → English display. */
export const QUALITATIVE_VALUES: Record<string, string> = {
  "10828004": "Positive",
  "260385009": "Negative",
  "11214006": "Reactive",
  "131194007": "Non-Reactive",
  "52101004": "Present",
  "2667000": "Absent",
  "17621005": "Normal",
  "263654008": "Abnormal",
};

export const INTERPRETATION_SYSTEM = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";

export const INTERPRETATIONS: Record<string, string> = {
  LL: "Critical low",
  L: "Low",
  N: "Normal",
  H: "High",
  HH: "Critical high",
  A: "Abnormal",
  POS: "Positive",
  NEG: "Negative",
};

/** Reads "7.5" and "7,5"; nothing else that isn't a plain decimal number. */
export function parseNumber(text = ""): number | undefined {
  const trimmed = text.trim();
  return /^-?\d+(?:[.,]\d+)?$/.test(trimmed) ? Number(trimmed.replace(",", ".")) : undefined;
}

const vitalSignUnits = new Set(Object.values(VITAL_SIGN_STANDARD_UNITS));

export function toUcumCode(unit = ""): string | undefined {
  const typed = unit.trim();
  if (!typed) return undefined;
  if (Object.hasOwn(LAB_UNITS, typed) || vitalSignUnits.has(typed)) return typed;
  const lowerCase = typed.toLowerCase();
  return (
    ownEntry(UNIT_ALIASES, lowerCase) ??
    Object.keys(LAB_UNITS).find((code) => code.toLowerCase() === lowerCase)
  );
}

export const ucumQuantity = (value: number, code: string): Quantity => ({
  value,
  unit: ownEntry(UNIT_LABELS, code) ?? code,
  system: FHIR_SYSTEM.UCUM,
  code,
});

export function qualitativeConcept(code: string): CodeableConcept {
  const display = ownEntry(QUALITATIVE_VALUES, code);
  return display
    ? { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code, display }], text: display }
    : { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code }] };
}

/** The value and unit of "12 mg/dL". The number takes all its digits, or "12" would be 1 with the unit "2". */
function parseQuantity(text: string): Quantity | undefined {
  const [, number, unit] = /^(-?\d+(?:[.,]\d+)?)(?!\d|[.,]\d)\s*(\S+)$/.exec(text) ?? [];
  const value = parseNumber(number);
  const code = toUcumCode(unit);
  return value !== undefined && code ? ucumQuantity(value, code) : undefined;
}

/** What a typed or picked result becomes: a coded value, a quantity where the unit is known, else its text. */
export function observationValue({ text, unit, coded }: ObservationValueInput): ObservationValue {
  const typed = text.trim();
  if (Object.hasOwn(QUALITATIVE_VALUES, coded)) {
    const valueCodeableConcept = qualitativeConcept(coded);
    return typed ? { valueCodeableConcept, note: [{ text: typed }] } : { valueCodeableConcept };
  }
  const comparator = /^[<>]=?/.exec(typed)?.[0] as Quantity["comparator"];
  const valueText = typed.slice(comparator?.length ?? 0).trimStart();
  const value = parseNumber(valueText);
  const code = toUcumCode(unit);
  const quantity = value !== undefined && code ? ucumQuantity(value, code) : parseQuantity(valueText);
  if (quantity) return { valueQuantity: comparator ? { ...quantity, comparator } : quantity };
  return typed ? { valueString: typed } : {};
}

/** The form's fields for a stored result. */
export function readObservationValue(observation: Observation): ObservationValueInput {
  const { valueCodeableConcept, valueQuantity, valueString, note } = observation;
  if (valueCodeableConcept) {
    const coding = valueCodeableConcept.coding?.find(({ system }) => system === FHIR_SYSTEM.SNOMED_CT);
    return { text: note?.[0]?.text ?? "", unit: "", coded: coding?.code ?? "" };
  }
  if (valueQuantity?.value !== undefined) {
    const { comparator, value, unit, code } = valueQuantity;
    return {
      text: comparator ? `${comparator} ${value}` : String(value),
      unit: code || toUcumCode(unit) || "",
      coded: "",
    };
  }
  return { text: valueString ?? "", unit: "", coded: "" };
}

export function referenceRange(low?: number, high?: number, unit?: string): Observation["referenceRange"] {
  if (low === undefined && high === undefined) return undefined;
  const code = toUcumCode(unit);
  const bound = (value: number): Quantity => (code ? ucumQuantity(value, code) : { value });
  return [
    {
      ...(low !== undefined && { low: bound(low) }),
      ...(high !== undefined && { high: bound(high) }),
    },
  ];
}

export function interpretationFromRange(value?: number, low?: number, high?: number) {
  if (value === undefined || (low === undefined && high === undefined)) return undefined;
  if (low !== undefined && value < low) return "L";
  return high !== undefined && value > high ? "H" : "N";
}

export function interpretationConcept(code = ""): CodeableConcept | undefined {
  const display = ownEntry(INTERPRETATIONS, code);
  return display ? { coding: [{ system: INTERPRETATION_SYSTEM, code, display }], text: display } : undefined;
}

export function vitalSignQuantity(loincCode: string, value: number): Quantity {
  const unit = ownEntry(VITAL_SIGN_STANDARD_UNITS, loincCode);
  return unit ? ucumQuantity(value, unit) : { value };
}

/** The unit to show beside a vital sign's field. */
export function vitalSignUnit(loincCode: string): string | undefined {
  const unit = ownEntry(VITAL_SIGN_STANDARD_UNITS, loincCode);
  return unit && (ownEntry(UNIT_LABELS, unit) ?? unit);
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

export function formatObservationValue(observation?: Observation): string {
  const bloodPressure = bloodPressureText(observation);
  return bloodPressure ? `${bloodPressure} mmHg` : formatQuantity(observation?.valueQuantity);
}
