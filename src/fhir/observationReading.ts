import type {
  CodeableConcept,
  Extension,
  HumanName,
  Observation,
  ObservationComponent,
  Quantity,
  Reference,
  SampledData,
} from "fhir/r4";
import { BLOOD_PRESSURE_PANEL, bloodPressureOf, otherComponents } from "./bloodPressure";
import { formatPeriod, shortMoment } from "./dates";
import { codeableConceptCode, codeableConceptDisplay } from "./display";
import { FhirHumanName } from "./humanName";
import { inLanguage } from "./inLanguage";
import { formatMeasured, formatRange } from "./numbers";
import {
  ABSENCE_NAMES,
  conceptWords,
  INTERPRETATION_NAMES,
  RESULT_NAMES,
  resultStatusText,
  WORDS,
} from "./observationWords";
import { isPresent, joinPresent } from "./tidyText";
import { readableUnit, unitText, VITAL_SIGN_STANDARD_UNITS, vitalSignCode } from "./units";

export interface ResultReading {
  /** With its comparator and unit, or in words; where there is none, the reason. */
  value: string;
  interpretation: string;
  /** Code of what the result means, else of the result itself; it tells whether the reader has to be alerted. */
  finding: string;
  /** The reference ranges. */
  range: string;
}

/** All that an observation says of its result, in the reader's language. An empty text says nothing. */
export interface ObservationReading extends ResultReading {
  /** Such as the values of a blood count. */
  parts: (ResultReading & { name: string })[];
  /** What was examined, where and how. */
  circumstances: string;
  remarks: string;
  /** Such as "Entered in error". */
  status: string;
}

type Result = Observation | ObservationComponent;

/** Such as what an organism resists. One line tells all of it where that is more than a result. */
function memberPart(member: Observation) {
  const { parts, circumstances, remarks, status, ...result } = readObservation(member);
  const isPlain = !(parts.length > 0 || circumstances || remarks || status);
  return {
    name: codeableConceptDisplay(member.code),
    ...result,
    ...(!isPlain && { value: formatObservationValue(member), interpretation: "", range: "" }),
  };
}

export function readObservation(observation: Observation): ObservationReading {
  const { note, status, hasMember = [] } = observation;
  const pressure = isPresent(ownValue(observation)) ? "" : pressureText(observation);
  const components =
    pressure || isSingleSign(observation) ? otherComponents(observation) : observation.component;
  const result = readResult(observation);
  const ownResult = pressure || result.value;
  // Without a result of its own it is the name of theirs.
  const members = ownResult ? hasMember.flatMap((member) => sentObservation(member) ?? []) : [];
  const parts = [
    ...(components ?? []).map((part) => ({ name: codeableConceptDisplay(part.code), ...readResult(part) })),
    ...members.map(memberPart),
  ];
  const named = hasMember.filter((member) => members.length === 0 || !sentObservation(member));
  const value = joinPresent([ownResult, referredText(named)]);
  const hasResult = value !== "" || parts.length > 0;
  return {
    ...result,
    value,
    parts,
    circumstances: joinPresent([
      observation.specimen?.display,
      codeableConceptDisplay(observation.bodySite),
      codeableConceptDisplay(observation.method),
      referredText(observation.derivedFrom),
    ]),
    remarks: joinPresent([...(note?.map(({ text }) => text) ?? []), modifiersText(observation)], "\n"),
    status: hasResult ? resultStatusText(status) : "",
  };
}

/** All of it in a line, as "Entered in error: 7.2 mmol/L (High, 3.5 - 5 mmol/L) · Not fasting". */
export function formatObservationValue(observation?: Observation): string {
  if (!observation) return "";
  const { parts, circumstances, remarks, status, ...result } = readObservation(observation);
  const results = [resultLine(result), ...parts.map((part) => `${part.name}: ${resultLine(part)}`)];
  const told = joinPresent([joinPresent(results, ", "), circumstances, remarks.replaceAll("\n", " ")], " · ");
  return joinPresent([status, told], ": ");
}

interface Referred {
  resourceType?: string;
  code?: CodeableConcept;
  type?: CodeableConcept;
  /** Of a person or a facility. */
  name?: HumanName[] | string;
  /** Of the role in which somebody acts. */
  practitioner?: Reference;
}

function sentObservation(reference?: Reference): Observation | undefined {
  const { resource } = { ...reference } as { resource?: Referred };
  return resource?.resourceType === "Observation" ? (resource as Observation) : undefined;
}

/** What a record tells by naming others, as far as the references or the records sent along tell it. */
export const referredText = (references: readonly (Reference | undefined)[] = []): string =>
  joinPresent(
    references.map((reference) => {
      const { display, resource } = { ...reference } as Reference & { resource?: Referred };
      const observation = sentObservation(reference);
      if (observation)
        return joinPresent(
          [codeableConceptDisplay(observation.code), formatObservationValue(observation)],
          ": ",
        );
      if (display || !resource) return display;
      const { code, type, name, practitioner } = resource;
      return (
        codeableConceptDisplay(code ?? type) || FhirHumanName.fullName(name) || referredText([practitioner])
      );
    }),
  );

function resultLine({ value, interpretation, range }: Omit<ResultReading, "finding">): string {
  const meaning = joinPresent([interpretation, range], ", ");
  return joinPresent([value, meaning && `(${meaning})`], " ");
}

const readResult = (result: Result): ResultReading => ({
  value: ownValue(result) || conceptWords(result.dataAbsentReason, ABSENCE_NAMES),
  interpretation: joinPresent(result.interpretation?.map((each) => conceptWords(each, INTERPRETATION_NAMES))),
  finding:
    codeAmong(result.interpretation, INTERPRETATION_NAMES) ||
    codeNamed(result.interpretation) ||
    codeAmong([result.valueCodeableConcept ?? {}], RESULT_NAMES),
  range: joinPresent(result.referenceRange?.map(rangeText) ?? [], "; "),
});

const codeAmong = (concepts: readonly CodeableConcept[] = [], names: object) =>
  concepts.flatMap(({ coding = [] }) => coding).find(({ code = "" }) => Object.hasOwn(names, code))?.code ??
  "";

/** Some systems write the word alone. */
function codeNamed(concepts: readonly CodeableConcept[] = []): string {
  const words = concepts.map(({ text = "" }) => text.trim().toLowerCase());
  const isNamed = ([, names]: [string, readonly string[]]) =>
    names.some((name) => words.includes(name.toLowerCase()));
  return Object.entries(INTERPRETATION_NAMES).find(isNamed)?.[0] ?? "";
}

/** A pulse has no two pressures, whatever an earlier change of its name has left. */
function isSingleSign({ code }: Observation): boolean {
  const sign = vitalSignCode(code);
  return sign !== BLOOD_PRESSURE_PANEL && Object.hasOwn(VITAL_SIGN_STANDARD_UNITS, sign);
}

function pressureText(observation: Observation): string {
  const pressure = isSingleSign(observation) ? undefined : bloodPressureOf(observation);
  if (!pressure) return "";
  const { systolic, diastolic } = pressure;
  const values = [systolic, diastolic].map(({ value }) => formatMeasured(value)).join("/");
  return `${values} ${readableUnit(BLOOD_PRESSURE_PANEL, systolic) || "mmHg"}`;
}

/** The value in whichever of the standard's forms it is stored. */
function ownValue(result: Result): string {
  const { valueQuantity, valueCodeableConcept, valueBoolean, valueInteger, valueRatio } = result;
  if (valueQuantity) return quantityText(valueQuantity, vitalSignCode(result.code));
  if (valueCodeableConcept) return conceptWords(valueCodeableConcept, RESULT_NAMES);
  if (result.valueString) return result.valueString;
  if (valueBoolean !== undefined) return inLanguage(WORDS[`${valueBoolean}`]);
  if (valueInteger !== undefined) return formatMeasured(valueInteger);
  if (result.valueRange) return readableRange(result.valueRange);
  if (valueRatio) return ratioText(valueRatio.numerator, valueRatio.denominator);
  if (result.valueSampledData) return sampledText(result.valueSampledData);
  if (result.valueTime) return result.valueTime.slice(0, 5);
  if (result.valueDateTime) return shortMoment(result.valueDateTime);
  return formatPeriod(result.valuePeriod);
}

function quantityText(quantity: Quantity = {}, code = ""): string {
  const { comparator, value } = quantity;
  return isPresent(value)
    ? joinPresent([comparator, formatMeasured(value), readableUnit(code, quantity)], " ")
    : "";
}

/** A titre is written "1:128". */
function ratioText(numerator: Quantity = {}, denominator: Quantity = {}): string {
  const hasUnit = !!(unitText(numerator) || unitText(denominator));
  return joinPresent([quantityText(numerator), quantityText(denominator)], hasUnit ? " / " : ":");
}

const readable = (quantity?: Quantity) => quantity && { ...quantity, unit: unitText(quantity) };

const readableRange = ({ low, high }: { low?: Quantity; high?: Quantity }) =>
  formatRange({ low: readable(low), high: readable(high) });

const modifierText = ({ url, valueCode, valueCoding, ...value }: Extension) =>
  joinPresent(
    [
      url?.split("/").at(-1)?.replace(/[-_]/g, " "),
      ownValue(value as Result) ||
        valueCode ||
        codeableConceptDisplay({ coding: valueCoding && [valueCoding] }),
    ],
    ": ",
  );

/** What another system says that changes the meaning of the whole record; nobody may read it without. */
export const modifiersText = ({ modifierExtension }: { modifierExtension?: Extension[] }) =>
  joinPresent(modifierExtension?.map(modifierText) ?? [], "\n");

type ReferenceRange = NonNullable<Observation["referenceRange"]>[number];

/** Of several ranges each says for whom or what it holds. */
function rangeText({ low, high, text, type, appliesTo }: ReferenceRange): string {
  const isUsual = !type || codeableConceptCode(type) === "normal";
  const scope = joinPresent([
    isUsual ? "" : codeableConceptDisplay(type),
    ...(appliesTo?.map(codeableConceptDisplay) ?? []),
  ]);
  return joinPresent([scope, joinPresent([readableRange({ low, high }), text], ", ")], ": ");
}

/** A curve as its number of readings, the lowest and the highest. */
function sampledText({ origin, factor = 1, data = "" }: SampledData): string {
  const samples = data
    .split(/\s+/)
    .flatMap((sample) => (sample && Number.isFinite(+sample) ? [+sample] : []));
  if (samples.length === 0) return "";
  const measured = (sample: number) => ({ ...origin, value: (origin.value ?? 0) + sample * factor });
  const span = readableRange({
    low: measured(samples.reduce((a, b) => Math.min(a, b))),
    high: measured(samples.reduce((a, b) => Math.max(a, b))),
  });
  return `${samples.length} ${inLanguage(WORDS.readings)}, ${span}`;
}
