import type { CodeableConcept, Quantity } from "fhir/r4";
import { CAPITAL_UNITS } from "./capitalUnits";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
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

/** UCUM codes of the catalogues' other tests; each is offered for its own test alone. */
const TEST_UNITS = [
  "[IU]/mL",
  "m[IU]/L",
  "ng/dL",
  "ug/dL",
  "ug/mL{FEU}",
  "{copies}/mL",
  "mL/min/{1.73_m2}",
  "g/(24.h)",
  "{INR}",
  "{titer}",
];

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

/** Which vital sign it is; others put their own code first. */
export const vitalSignCode = ({ coding = [] }: CodeableConcept = {}): string =>
  (coding.find(({ code = "" }) => Object.hasOwn(VITAL_SIGN_STANDARD_UNITS, code)) ?? coding[0])?.code ?? "";

/** Labels written beside a value; a code that isn't here is its own label. */
export const UNIT_LABELS: Record<string, string> = { ...LAB_UNITS, "1": "", Cel: "°C", "mm[Hg]": "mmHg" };

const vitalSignUnits = new Set(Object.values(VITAL_SIGN_STANDARD_UNITS));
const testUnits = [...Object.keys(LAB_UNITS), ...TEST_UNITS];

/** Some keyboards and most copied texts have it in place of the sign for "micro", which looks the same. */
const GREEK_MU = /\u03bc/g;

export function toUcumCode(unit = ""): string | undefined {
  const typed = unit
    .trim()
    .replace(/\s*\/\s*/g, "/")
    .replace(GREEK_MU, "µ");
  if (!typed) return undefined;
  if (testUnits.includes(typed) || vitalSignUnits.has(typed)) return typed;
  const capital = ownEntry(CAPITAL_UNITS, typed);
  if (capital) return capital;
  const lowerCase = typed.toLowerCase();
  const isWritten = (code: string) => [code, codeText(code)].some((text) => text.toLowerCase() === lowerCase);
  const code = ownEntry(UNIT_ALIASES, lowerCase) ?? testUnits.find(isWritten);
  return code && isInMega(typed, codeText(code)) ? undefined : code;
}

/** "Mmol" and "MUI" count in millions, "mmol" and "mUI" in thousandths. "MMOL" is only written in capitals. */
function isInMega(typed: string, label: string) {
  const capitals = [...typed].filter(
    (letter, place) => letter !== label[place] && letter.toLowerCase() === label[place],
  );
  return capitals.join("") === "M";
}

/** The code of a stored quantity's unit, else its words; empty where it has none. */
export const unitCode = ({ code, unit }: Quantity = {}) => code || toUcumCode(unit) || unit || "";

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

/** As other systems write them, in lower case. */
const SPELLINGS: Record<string, string[]> = {
  Cel: ["c", "°c", "degc"],
  "[degF]": ["f", "°f", "degf"],
  "/min": ["bpm", "beats/min", "beats/minute", "breaths/min", "breaths/minute"],
  "mm[Hg]": ["mmhg", "mm hg"],
  "cm[Hg]": ["cmhg", "cm hg"],
  "kg/m2": ["kg/m²"],
  "[lb_av]": ["lb", "lbs", "pound", "pounds"],
  "[in_i]": ["in", "inch", "inches"],
  "[ft_i]": ["ft", "feet"],
};

/** Gives each spelling of a unit the same code; a unit that isn't known here stays as it is written. */
function unitKey({ code, unit }: Quantity): string {
  const written = (code || unit || "").trim();
  const lowerCase = written.toLowerCase();
  const known = Object.entries(SPELLINGS).find(
    ([ucum, spellings]) => ucum.toLowerCase() === lowerCase || spellings.includes(lowerCase),
  );
  return known?.[0] ?? written;
}

/** Another unit than the usual one, such as pounds; the number means nothing without it. */
export function hasOwnUnit(code: string, quantity: Quantity = {}): boolean {
  const standard = ownEntry(VITAL_SIGN_STANDARD_UNITS, code);
  const unit = unitKey(quantity);
  return !!standard && !!unit && unit.toLowerCase() !== standard.toLowerCase();
}

/** UCUM code → what it measures, and how a value becomes one of the first unit of its kind. */
const MEASURES: Record<string, [kind: string, factor: number, offset?: number]> = {
  kg: ["mass", 1],
  g: ["mass", 0.001],
  "[lb_av]": ["mass", 0.45359237],
  cm: ["length", 1],
  m: ["length", 100],
  mm: ["length", 0.1],
  "[in_i]": ["length", 2.54],
  "[ft_i]": ["length", 30.48],
  Cel: ["temperature", 1],
  K: ["temperature", 1, -273.15],
  "[degF]": ["temperature", 5 / 9, -160 / 9],
  "mm[Hg]": ["pressure", 1],
  "cm[Hg]": ["pressure", 10],
  kPa: ["pressure", 7.500617],
};

/** The value in the unit of another quantity; nothing where the two can't be compared. */
export function valueInUnitOf(other: Quantity, quantity: Quantity): number | undefined {
  const [from, to] = [unitKey(quantity), unitKey(other)];
  if (from === to || quantity.value === undefined) return quantity.value;
  const [kind, factor, offset = 0] = ownEntry(MEASURES, from) ?? [];
  const [otherKind, otherFactor, otherOffset = 0] = ownEntry(MEASURES, to) ?? [];
  if (!factor || !otherFactor || kind !== otherKind) return undefined;
  return (quantity.value * factor + offset - otherOffset) / otherFactor;
}

const SIGNS: [sign: RegExp, words: string][] = [
  [/^\{score\}$/, ""],
  [/\{([^}]*)\}/g, " $1 "],
  [/_/g, " "],
  [/\[(lb|in|ft|oz)[ a-z]*\]/g, "$1"],
  [/\[deg/g, "°"],
  [/[[\]]/g, ""],
  [/\bCel\b/g, "°C"],
  [/\bu(?=(?:g|L|mol|IU)\b)/g, "µ"],
  [/m2\b/g, "m²"],
  [/\(24\.h\)/g, "24h"],
  [/\s*\/\s*/g, "/"],
];

/** A UCUM code as one reads it. */
const codeText = (code: string) =>
  ownEntry(UNIT_LABELS, code) ??
  SIGNS.reduce((text, [sign, words]) => text.replace(sign, words), code).trim();

/** All units, and of "mg/L" the "mg", in lower case. */
const unitWords = new Set(
  [
    ...[...testUnits, ...vitalSignUnits].flatMap((code) => [code, codeText(code)]),
    ...Object.keys(UNIT_ALIASES),
  ].map((unit) => unit.toLowerCase().split("/")[0]),
);

/** Whether a text has a unit among its words, also half of one, or one with a "/" that isn't known here. */
export const namesUnit = (text: string) =>
  /\/\s*[a-zµ\u03bc]/i.test(text) ||
  text
    .toLowerCase()
    .replace(GREEK_MU, "µ")
    .split(/[\s\d.,;()]+/)
    .some((word) => word !== "" && unitWords.has(word));

/** International units have another short name in French. */
const withLocalName = (unit: string) =>
  fhirContext.language?.startsWith("fr") ? unit : unit.replace(/^([mµ]?)UI\b/, "$1IU");

/** What stands behind a value: the unit as it was written, or its code in readable signs. */
export function unitText({ unit, code }: Quantity): string {
  const isWritten = unit !== undefined && unit !== code && !/[[{*]/.test(unit);
  return withLocalName(isWritten ? unit.replace(/^deg(?=[CF]$)/, "°") : codeText(code || unit || ""));
}

/** The units to choose from for a test's result, each also as French analysers print it. */
export const unitOptions = (testUnit?: string): Record<string, string> =>
  Object.fromEntries(
    [...Object.keys(LAB_UNITS), ...(testUnit ? [testUnit] : [])].map((code) => {
      const [printed] = Object.entries(CAPITAL_UNITS).find(([, unit]) => unit === code) ?? [];
      return [code, printed ? `${unitText({ code })} (${printed})` : unitText({ code })];
    }),
  );

/** The unit of a stored value; a vital sign's in its usual spelling, as others send "C" or "beats/minute". */
export function readableUnit(code: string, quantity: Quantity = {}): string {
  const hasUnit = !!(quantity.unit || quantity.code);
  const usual = hasUnit && !hasOwnUnit(code, quantity) && vitalSignUnit(code);
  return usual || unitText(quantity);
}
