import type { Observation, Quantity } from "fhir/r4";
import { compareObjects } from "./compare";
import { codeableConceptCode } from "./display";
import {
  INTERPRETATION_SYSTEM,
  interpretationConcept,
  interpretationFromRange,
  observationValue,
  parseMeasured,
  readObservationValue,
  referenceRange,
  unclearResult,
  unitOfValue,
} from "./observationValues";
import { toUcumCode, ucumQuantity, unitCode } from "./units";
import { withoutAbsent } from "./withoutAbsent";

/** The result of an observation as it is typed and picked. */
export interface ValueFields {
  /** May begin with a comparator. Beside a qualitative result it is a remark. */
  text: string;
  /** A UCUM code; "1" means that the number has no unit. */
  unit: string;
  /** SNOMED CT code of a qualitative result, or the words of one that isn't listed. */
  coded: string;
  low?: number;
  high?: number;
  /** Of stored limits, which keep it when the value gets another. Typed ones have the value's. */
  rangeUnit?: string;
  /** A code, or the words of one that isn't coded. Empty when the range shall tell. */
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
  const [interpretation] = observation.interpretation ?? [];
  const coding = interpretation?.coding?.find(({ system }) => system === INTERPRETATION_SYSTEM);
  const value = readObservationValue(observation);
  const limit = range?.low ?? range?.high;
  const rangeUnit = limit && (unitCode(limit) || value.unit);
  return {
    ...value,
    ...(range?.low?.value !== undefined && { low: range.low.value }),
    ...(range?.high?.value !== undefined && { high: range.high.value }),
    ...(rangeUnit && { rangeUnit }),
    interpretation: coding?.code || interpretation?.text || codeableConceptCode(interpretation),
  };
}

/** A laboratory's number means nothing without its unit. */
export function observationValueFields(fields: ValueFields, laboratory: boolean): ValueFieldsCheck {
  const { text, unit, coded } = fields;
  const unitMissing = laboratory && !coded && !unit && parseMeasured(text) !== undefined;
  return { complete: !unitMissing && !unclearResult(fields) && (!!text.trim() || !!coded), unitMissing };
}

/** Whether the limits say nothing of the value, as they are in another unit. */
export const hasOtherRangeUnit = (fields: ValueFields) =>
  !!fields.rangeUnit && fields.rangeUnit !== unitOfValue(fields);

/** A typed limit is in the value's unit, also once that is corrected, and begins a new range where others aren't. */
export function withLimit(fields: ValueFields, limit: Pick<ValueFields, "low" | "high">): ValueFields {
  const { low, high, rangeUnit, ...others } = fields;
  const isOther = hasOtherRangeUnit(fields);
  const limits = withoutAbsent({ ...(!isOther && { low, high }), ...limit });
  const isStored = !isOther && Object.keys(limits).length > 0;
  return { ...others, ...limits, ...(isStored && rangeUnit && { rangeUnit }) };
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
  const range = rangesOf(observation, fields, stored, value);
  return {
    valueString: value.valueString,
    valueQuantity: value.valueQuantity,
    valueCodeableConcept: value.valueCodeableConcept,
    note: value.note,
    referenceRange: range?.length ? range : undefined,
    interpretation: interpretationOf(observation, fields, stored, value),
  } as Required<StructuredValue>;
}

type ReferenceRange = NonNullable<Observation["referenceRange"]>[number];

/** The first range has the limits of the fields; whom it holds for stays, its wording doesn't. */
function rangesOf(observation: Observation, fields: ValueFields, stored: ValueFields, value: Value) {
  const { low, high, rangeUnit } = fields;
  const { unit } = readObservationValue(value);
  const { referenceRange: given } = observation;
  const ranges = unit === stored.unit ? given : given?.map((range) => withUnit(range, stored.unit));
  if (low === stored.low && high === stored.high && rangeUnit === stored.rangeUnit) return ranges;

  const [first, ...others] = ranges ?? [];
  const { low: _low, high: _high, text: _text, ...scope } = first ?? {};
  const limitUnit = rangeUnit ?? unitOfValue(fields);
  const [limits] = referenceRange(low, high, limitUnit) ?? [];
  return limits ? [withUnit({ ...scope, ...limits }, limitUnit), ...others] : others;
}

/** Limits without a unit are in the value's, and have to name it where the value gets another. */
function withUnit({ low, high, ...range }: ReferenceRange, unit: string): ReferenceRange {
  const code = toUcumCode(unit);
  const named = (limit: Quantity): Quantity =>
    unitCode(limit) || !unit ? limit : { ...(code ? ucumQuantity(0, code) : { unit }), ...limit };
  return { ...range, ...(low && { low: named(low) }), ...(high && { high: named(high) }) };
}

function resultOf(observation: Observation, fields: ValueFields, stored: ValueFields): Value {
  const { text, unit, coded } = fields;
  const isSame = text === stored.text && unit === stored.unit && coded === stored.coded;
  if (isSame) return observation;

  // The first note of a qualitative result is the remark that the fields hold.
  const { valueCodeableConcept, valueQuantity, note = [] } = observation;
  const [remark] = valueCodeableConcept ? note : [];
  const isSameResult = coded !== "" && coded === stored.coded;
  const keepsUnit = !!valueQuantity && !coded && unit !== "" && unit === stored.unit;
  const measured = keepsUnit && parseMeasured(text);
  const value = isSameResult ? { valueCodeableConcept } : observationValue(fields);
  const remarks = value.valueCodeableConcept && text.trim() ? [{ ...remark, text: text.trim() }] : [];
  const notes = [...remarks, ...note.filter((each) => each !== remark)];
  const { comparator: _comparator, ...quantity } = valueQuantity ?? {};
  return {
    ...(measured ? { valueQuantity: { ...quantity, ...measured } } : value),
    note: notes.length > 0 ? notes : undefined,
  };
}

const plainNumber = ({ valueQuantity }: Value) =>
  valueQuantity?.comparator ? undefined : valueQuantity?.value;

/** One that the range gave follows the range; one that somebody chose stays, also one that no picker offers. */
function interpretationOf(observation: Observation, fields: ValueFields, stored: ValueFields, value: Value) {
  const number = hasOtherRangeUnit(fields) ? undefined : plainNumber(value);
  const derived = interpretationFromRange(number, fields.low, fields.high);
  const before = interpretationFromRange(plainNumber(observation), stored.low, stored.high);
  const isChosen = fields.interpretation !== stored.interpretation;
  const wasDerived = !stored.interpretation || stored.interpretation === before;
  if (!isChosen && (!wasDerived || stored.interpretation === (derived ?? "")))
    return observation.interpretation;
  const concept = interpretationConcept((isChosen && fields.interpretation) || derived);
  return concept && [concept];
}

/** An observation of something else: nothing that was found of the first thing is said of it. */
export function withoutResult(observation: Observation): Observation {
  const { component, interpretation, referenceRange, dataAbsentReason, note, ...others } = observation;
  const general = observation.valueCodeableConcept ? note?.slice(1) : note;
  return withoutValue(general?.length ? { ...others, note: general } : others);
}

/** Without its value, in whichever form that is. */
export const withoutValue = (observation: Observation) =>
  Object.fromEntries(
    Object.entries(observation).filter(([name]) => !/^value[A-Z]/.test(name)),
  ) as unknown as Observation;

/** Whether anybody has noted a result, in whichever form. */
export const hasResult = (observation: Observation) =>
  Object.keys(observation).some((name) => /^(value[A-Z]|component$|dataAbsentReason$)/.test(name));

/** The observation with what the fields hold, and no second value of another kind beside it. */
export function withValueFields(observation: Observation, fields: ValueFields): Observation {
  if (compareObjects(fields, readValueFields(observation))) return observation;
  const value = structuredValue(observation, fields);
  const hasValue = !!(value.valueString || value.valueQuantity || value.valueCodeableConcept);
  const { dataAbsentReason, ...valued } = hasValue ? withoutValue(observation) : observation;
  return withoutAbsent({ ...valued, ...(!hasValue && { dataAbsentReason }), ...value });
}
