import type { Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { ownEntry } from "./ownEntry";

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

/** LOINC code of a vital sign → UCUM code of its unit. */
export const VITAL_SIGN_STANDARD_UNITS: Record<string, string> = {
  /** Body weight */
  "29463-7": "kg",
  /** Body temperature */
  "8310-5": "Cel",
  /** Heart rate */
  "8867-4": "/min",
  /** Blood pressure, as a whole and each of its two values */
  "85354-9": "mm[Hg]",
  "8480-6": "mm[Hg]",
  "8462-4": "mm[Hg]",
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

export function vitalSignQuantity(loincCode: string, value: number): Quantity {
  const unit = ownEntry(VITAL_SIGN_STANDARD_UNITS, loincCode);
  return unit ? ucumQuantity(value, unit) : { value };
}

/** The unit to show beside a vital sign's field. */
export function vitalSignUnit(loincCode: string): string | undefined {
  const unit = ownEntry(VITAL_SIGN_STANDARD_UNITS, loincCode);
  return unit && (ownEntry(UNIT_LABELS, unit) ?? unit);
}

const SPELLINGS: Record<string, string[]> = {
  Cel: ["c", "°c"],
  "/min": ["bpm", "beats/min", "beats/minute", "breaths/min", "breaths/minute"],
  "mm[Hg]": ["mmhg"],
  "kg/m2": ["kg/m²"],
};

/** Another unit than the usual one, such as pounds; the number means nothing without it. */
export function hasOwnUnit(code: string, quantity: Quantity = {}): boolean {
  const standard = ownEntry(VITAL_SIGN_STANDARD_UNITS, code);
  const unit = quantity.code || quantity.unit;
  if (!standard || !unit || unit === standard) return false;
  return ![standard.toLowerCase(), ...(SPELLINGS[standard] ?? [])].includes(unit.toLowerCase());
}

/** The unit of a stored value; a vital sign's in its usual spelling, as others send "C" or "beats/minute". */
export function readableUnit(code: string, quantity: Quantity = {}): string | undefined {
  const usual = quantity.unit && !hasOwnUnit(code, quantity) && vitalSignUnit(code);
  return usual || quantity.unit;
}
