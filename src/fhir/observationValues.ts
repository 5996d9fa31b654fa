import type { CodeableConcept, Observation, Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { writeDecimal } from "./numbers";
import { INTERPRETATION_NAMES, listedCode, RESULT_NAMES } from "./observationWords";
import { ownEntry } from "./ownEntry";
import { joinPresent } from "./tidyText";
import { readNumber } from "./typedNumbers";
import { namesUnit, toUcumCode, ucumQuantity, unitCode, unitText } from "./units";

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

/** Nothing where it isn't plain which number is meant. */
export function parseNumber(text = ""): number | undefined {
  const numbers = readNumber(text);
  return numbers.length === 1 ? numbers[0] : undefined;
}

const COMPARATORS: Record<string, Quantity["comparator"]> = { "≤": "<=", "≥": ">=" };

function splitComparator(text: string) {
  const [, sign, rest = ""] = /^\s*([<>]=?|[≤≥])?\s*(.*)$/s.exec(text) ?? [];
  const comparator = sign && (ownEntry(COMPARATORS, sign) ?? (sign as Quantity["comparator"]));
  return { rest: rest.trimEnd(), ...(comparator && { comparator }) };
}

/** The number of "< 5" with its comparator; nothing where the text says more or something else. */
export function parseMeasured(text: string): Pick<Quantity, "value" | "comparator"> | undefined {
  const { rest, ...comparator } = splitComparator(text);
  const value = parseNumber(rest);
  return value === undefined ? undefined : { value, ...comparator };
}

export function qualitativeConcept(code: string): CodeableConcept {
  const display = ownEntry(QUALITATIVE_VALUES, code);
  return display
    ? { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code, display }], text: display }
    : { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code }] };
}

/** Of "12 mg / dL". The number takes all its digits, or "12" would be 1 with the unit "2". */
function splitUnit(text: string) {
  const [, number, unit] =
    /^([-−]?(?:\d{1,3}(?:\s\d{3})+|\d+)(?:[.,]\d+)?)(?!\d|[.,]\d)\s*(\S.*)$/.exec(text) ?? [];
  const code = toUcumCode(unit);
  // That a number has no unit is only picked: "5 1" is a slip.
  return code && code !== "1" ? { number, code } : undefined;
}

/** The unit that is typed behind the number, else the chosen one; empty where one is typed that isn't known here. */
export const unitOfValue = ({ text, unit }: Pick<ObservationValueInput, "text" | "unit">) =>
  splitUnit(splitComparator(text).rest)?.code ?? (namesUnit(text) ? "" : unit);

/** The two numbers that a result such as "18,500" or "< 18,500 /µL" can mean; nothing where it is plain. */
export function unclearResult({ text, coded }: ObservationValueInput): number[] | undefined {
  const { rest } = splitComparator(text);
  const numbers = coded ? [] : readNumber(splitUnit(rest)?.number ?? rest);
  return numbers.length > 1 ? numbers : undefined;
}

/** What a typed or picked result becomes: a coded value, a quantity where the unit is known, else its text. */
export function observationValue({ text, unit, coded }: ObservationValueInput): ObservationValue {
  const typed = text.trim();
  if (Object.hasOwn(QUALITATIVE_VALUES, coded)) {
    const valueCodeableConcept = qualitativeConcept(coded);
    return typed ? { valueCodeableConcept, note: [{ text: typed }] } : { valueCodeableConcept };
  }
  const { rest, ...comparator } = splitComparator(typed);
  const value = parseNumber(splitUnit(rest)?.number ?? rest);
  const code = toUcumCode(unitOfValue({ text, unit }));
  if (value !== undefined && code) return { valueQuantity: { ...ucumQuantity(value, code), ...comparator } };
  return typed ? { valueString: withUnit(typed, unit) } : {};
}

/** A text such as "10 to 15" has its unit among its words. */
function withUnit(text: string, unit: string) {
  const written = unit && unitText({ code: unit });
  return written && !namesUnit(text) ? `${text} ${written}` : text;
}

/** The text of "10 to 15 /µL" and its unit. One that begins with words is left whole. */
function readText(written = "") {
  const [, text, unit] = /^([<>≤≥]?\s*\d.*) (\S+)$/.exec(written) ?? [];
  const code = toUcumCode(unit);
  return code && withUnit(text, code) === written ? { text, unit: code } : { text: written, unit: "" };
}

/** "Positive +++" says more than the code for "Positive", and stays what it is until another result is chosen. */
function resultKey(concept: CodeableConcept): string {
  const code = listedCode(concept, RESULT_NAMES);
  if (code && Object.hasOwn(QUALITATIVE_VALUES, code)) return code;
  const [coding] = concept.coding ?? [];
  return concept.text || coding?.display || coding?.code || "";
}

/** The form's fields for a stored result. */
export function readObservationValue(observation: ObservationValue): ObservationValueInput {
  const { valueCodeableConcept, valueQuantity, valueString, note } = observation;
  if (valueCodeableConcept) {
    return { text: note?.[0]?.text ?? "", unit: "", coded: resultKey(valueCodeableConcept) };
  }
  if (valueQuantity?.value !== undefined) {
    const { comparator, value, unit, code } = valueQuantity;
    return {
      text: joinPresent([comparator, writeDecimal(value)], " "),
      unit: unitCode({ unit, code }),
      coded: "",
    };
  }
  return { ...readText(valueString), coded: "" };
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
