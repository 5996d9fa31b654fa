import type { CodeableConcept, Observation, Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { writeDecimal } from "./numbers";
import { INTERPRETATION_NAMES, listedCode, RESULT_NAMES } from "./observationWords";
import { ownEntry } from "./ownEntry";
import { joinPresent } from "./tidyText";
import { toUcumCode, ucumQuantity } from "./units";

/** What the result fields of a form hold. */
export interface ObservationValueInput {
  /** May begin with a comparator. */
  text: string;
  /** A UCUM code or a typed unit; empty when none. */
  unit: string;
  /** A code of `QUALITATIVE_VALUES`, or the words of a stored result that isn't one of these; empty when none. */
  coded: string;
}

type ObservationValue = Pick<Observation, "valueCodeableConcept" | "valueQuantity" | "valueString" | "note">;

const inEnglish = (names: typeof RESULT_NAMES, codes: readonly string[]): Record<string, string> =>
  Object.fromEntries(codes.map((code) => [code, names[code][0]]));

/** The results to choose from: SNOMED CT code → English display. */
export const QUALITATIVE_VALUES = inEnglish(RESULT_NAMES, [
  "10828004",
  "260385009",
  "11214006",
  "131194007",
  "52101004",
  "2667000",
  "17621005",
  "263654008",
]);

export const INTERPRETATION_SYSTEM = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";

/** Those to choose from: code → English display. */
export const INTERPRETATIONS = inEnglish(INTERPRETATION_NAMES, [
  "LL",
  "L",
  "N",
  "H",
  "HH",
  "A",
  "POS",
  "NEG",
]);

/** Reads "7.5" and "7,5"; nothing else that isn't a plain decimal number. */
export function parseNumber(text = ""): number | undefined {
  const trimmed = text.trim();
  return /^-?\d+(?:[.,]\d+)?$/.test(trimmed) ? Number(trimmed.replace(",", ".")) : undefined;
}

/** The number of "< 5" with its comparator; nothing where the text says more or something else. */
export function parseMeasured(text: string): Pick<Quantity, "value" | "comparator"> | undefined {
  const [, comparator, number] = /^\s*([<>]=?)?(.*)$/s.exec(text) ?? [];
  const value = parseNumber(number);
  if (value === undefined) return undefined;
  return comparator ? { value, comparator: comparator as Quantity["comparator"] } : { value };
}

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

/** "Positive +++" says more than the code for "Positive", and stays what it is until another result is chosen. */
function resultKey(concept: CodeableConcept): string {
  const code = listedCode(concept, RESULT_NAMES);
  if (code && Object.hasOwn(QUALITATIVE_VALUES, code)) return code;
  const [coding] = concept.coding ?? [];
  return concept.text || coding?.display || coding?.code || "";
}

/** The form's fields for a stored result. */
export function readObservationValue(observation: Observation): ObservationValueInput {
  const { valueCodeableConcept, valueQuantity, valueString, note } = observation;
  if (valueCodeableConcept) {
    return { text: note?.[0]?.text ?? "", unit: "", coded: resultKey(valueCodeableConcept) };
  }
  if (valueQuantity?.value !== undefined) {
    const { comparator, value, unit, code } = valueQuantity;
    return {
      text: joinPresent([comparator, writeDecimal(value)], " "),
      unit: code || toUcumCode(unit) || unit || "",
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
