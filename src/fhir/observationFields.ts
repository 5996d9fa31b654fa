import type { Observation } from "fhir/r4";
import { compareObjects } from "./compare";
import {
  INTERPRETATION_SYSTEM,
  interpretationConcept,
  interpretationFromRange,
  observationValue,
  parseNumber,
  readObservationValue,
  referenceRange,
} from "./observationValues";
import { toUcumCode } from "./units";
import { withoutAbsent } from "./withoutAbsent";

/** The result of an observation as it is typed and picked. */
export interface ValueFields {
  /** May begin with a comparator. Beside a qualitative result it is a remark. */
  text: string;
  /** A UCUM code; "1" means that the number has no unit. */
  unit: string;
  /** SNOMED CT code of a qualitative result. */
  coded: string;
  low?: number;
  high?: number;
  /** Empty when the range shall tell. */
  interpretation: string;
}

export interface ValueFieldsCheck {
  complete: boolean;
  unitMissing: boolean;
}

export const EMPTY_FIELDS: ValueFields = { text: "", unit: "", coded: "", interpretation: "" };

export function readValueFields(observation?: Observation): ValueFields {
  if (!observation) return EMPTY_FIELDS;
  const [range] = observation.referenceRange ?? [];
  const interpretation = observation.interpretation?.[0]?.coding?.find(
    ({ system }) => system === INTERPRETATION_SYSTEM,
  );
  return {
    ...readObservationValue(observation),
    ...(range?.low?.value !== undefined && { low: range.low.value }),
    ...(range?.high?.value !== undefined && { high: range.high.value }),
    interpretation: interpretation?.code ?? "",
  };
}

const measuredNumber = (text: string) => parseNumber(text.trim().replace(/^[<>]=?/, ""));

/** A laboratory's number means nothing without its unit. */
export function observationValueFields(
  { text, unit, coded }: ValueFields,
  laboratory: boolean,
): ValueFieldsCheck {
  const unitMissing = laboratory && !coded && !unit && measuredNumber(text) !== undefined;
  return { complete: !unitMissing && (!!text.trim() || !!coded), unitMissing };
}

type Value = Pick<Observation, "valueString" | "valueQuantity" | "valueCodeableConcept" | "note">;
type StructuredValue = Value & Pick<Observation, "referenceRange" | "interpretation">;

/**
 * What the fields make of the observation's value, range and interpretation; an element without a value is to be
 * removed. Elements whose fields are as they were read stay as they are stored.
 */
function structuredValue(observation: Observation, fields: ValueFields): Required<StructuredValue> {
  const stored = readValueFields(observation);
  const value = resultOf(observation, fields, stored);
  const { low, high } = fields;
  const isSameRange = low === stored.low && high === stored.high && fields.unit === stored.unit;
  const unit = value.valueQuantity?.code;
  const range = isSameRange
    ? observation.referenceRange
    : [...(referenceRange(low, high, unit) ?? []), ...(observation.referenceRange?.slice(1) ?? [])];
  return {
    valueString: value.valueString,
    valueQuantity: value.valueQuantity,
    valueCodeableConcept: value.valueCodeableConcept,
    note: value.note,
    referenceRange: range?.length ? range : undefined,
    interpretation: interpretationOf(observation, fields, stored, value),
  } as Required<StructuredValue>;
}

function resultOf(observation: Observation, fields: ValueFields, stored: ValueFields): Value {
  const { text, unit, coded } = fields;
  const isSame = text === stored.text && unit === stored.unit && coded === stored.coded;
  if (isSame) return observation;

  const value = observationValue(fields);
  // The note of a qualitative result was the remark that the fields now hold.
  const note = value.note ?? (observation.valueCodeableConcept ? undefined : observation.note);
  const number = parseNumber(text);
  const hasForeignUnit = !coded && unit !== "" && unit === stored.unit && !toUcumCode(unit);
  if (hasForeignUnit && number !== undefined) {
    const { comparator: _comparator, ...quantity } = observation.valueQuantity ?? {};
    return { valueQuantity: { ...quantity, value: number }, note };
  }
  return { ...value, note };
}

const plainNumber = ({ valueQuantity }: Value) =>
  valueQuantity?.comparator ? undefined : valueQuantity?.value;

/** One that the range gave follows the range; one that somebody chose stays. */
function interpretationOf(observation: Observation, fields: ValueFields, stored: ValueFields, value: Value) {
  if (compareObjects(fields, stored)) return observation.interpretation;
  const wasDerived =
    stored.interpretation === interpretationFromRange(plainNumber(observation), stored.low, stored.high);
  const isChosen = fields.interpretation !== stored.interpretation || !wasDerived;
  const code =
    (isChosen && fields.interpretation) ||
    interpretationFromRange(plainNumber(value), fields.low, fields.high);
  const concept = interpretationConcept(code || undefined);
  return concept && [concept];
}

/** The observation with what the fields hold, and no second value of another kind beside it. */
export function withValueFields(observation: Observation, fields: ValueFields): Observation {
  if (compareObjects(fields, readValueFields(observation))) return observation;
  const value = structuredValue(observation, fields);
  const hasValue = !!(value.valueString || value.valueQuantity || value.valueCodeableConcept);
  const others = Object.entries(observation).filter(([name]) => !hasValue || !/^value[A-Z]/.test(name));
  return withoutAbsent({ ...(Object.fromEntries(others) as unknown as Observation), ...value });
}
