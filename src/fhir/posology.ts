import type {
  CodeableConcept,
  Dosage,
  DosageDoseAndRate,
  Period,
  Quantity,
  Range,
  Ratio,
  TimingRepeat,
} from "fhir/r4";
import { DOSAGE_LANGUAGES, type DosageTexts, dosageTexts } from "#/i18n/dosageTexts";
import { codedKey } from "#/i18n/keys";
import { fhirContext } from "./context";
import { formatDate } from "./dates";
import { codeableConceptCode, codeableConceptDisplay } from "./display";
import { orderedDoseFirst, ROUTES } from "./dosage";
import { hasRhythm, lengthsOf, repeatOf, type Span, type TimeSpan, timeUnitOf } from "./doseTiming";
import { doseUnitOf, hasDoseUnit } from "./doseUnits";
import { getExtension } from "./extensions";
import { normalizeSearch } from "./normalizeSearch";
import { joinPresent } from "./tidyText";

/** Texts and numbers of one language. */
interface Writer {
  say: DosageTexts;
  number: (value: number) => string;
}

const writerOf = (language = "en"): Writer => ({
  say: dosageTexts(language),
  number: (value) => value.toLocaleString(language, { maximumFractionDigits: 20 }),
});

/** "2", "1 to 2", "up to 2"; `count` chooses between singular and plural. */
function spanText({ low, high }: Span, { say, number }: Writer) {
  const count = high ?? low ?? 0;
  if (low === undefined) return { count, number: say("ui.dosage.stated.up_to", { high: number(count) }) };
  if (high === undefined) return { count, number: say("ui.dosage.stated.at_least", { low: number(low) }) };
  if (low === high) return { count, number: number(low) };
  return { count, number: say("ui.dosage.stated.range", { low: number(low), high: number(high) }) };
}

/** "2 tablets"; a unit that we don't know stays as it is written, and none is made up. */
function amountText(span: Span, quantity: Quantity, writer: Writer): string {
  const values = spanText(span, writer);
  const unit = doseUnitOf(quantity);
  return unit
    ? writer.say(codedKey("ui.dosage.doses", unit), values)
    : joinPresent([values.number, quantity.unit || quantity.code], " ");
}

function quantityText(quantity: Quantity | undefined, writer: Writer): string {
  const { value, comparator } = quantity ?? {};
  if (!quantity || value === undefined) return "";
  return joinPresent([comparator, amountText({ low: value, high: value }, quantity, writer)], " ");
}

function rangeText({ low, high }: Range, writer: Writer): string {
  const unit = [low, high].find(hasDoseUnit) ?? {};
  return low?.value === undefined && high?.value === undefined
    ? ""
    : amountText({ low: low?.value, high: high?.value }, unit, writer);
}

/** Of a dosage's kind of dose, where its quantity names no unit. */
function withDoseType(quantity: Quantity | undefined, dosage: Dosage): Quantity | undefined {
  const type = getExtension(dosage, "dose-type")?.valueCode;
  return quantity && type && !hasDoseUnit(quantity) ? { ...quantity, unit: type } : quantity;
}

function doseOf({ doseQuantity, doseRange }: DosageDoseAndRate, dosage: Dosage, writer: Writer): string {
  return doseRange ? rangeText(doseRange, writer) : quantityText(withDoseType(doseQuantity, dosage), writer);
}

function rateOf({ rateQuantity, rateRange, rateRatio }: DosageDoseAndRate, writer: Writer): string {
  if (rateRange) return rangeText(rateRange, writer);
  if (!rateRatio) return quantityText(rateQuantity, writer);
  const amount = quantityText(rateRatio.numerator, writer);
  const { value, unit, code } = rateRatio.denominator ?? {};
  const time = joinPresent(
    [value !== 1 && value !== undefined ? writer.number(value) : "", unit || code],
    " ",
  );
  return amount && time ? writer.say("ui.dosage.stated.rate_per", { amount, time }) : amount;
}

/** What is given each time. What was ordered stands first, what it was worked out from behind it. */
function doseText(dosage: Dosage, writer: Writer): string {
  const [dose, ...others] = orderedDoseFirst(dosage.doseAndRate).flatMap(
    (rate) => doseOf(rate, dosage, writer) || [],
  );
  const other = [...new Set(others)].filter((text) => text !== dose).join(", ");
  return other ? writer.say("ui.dosage.stated.with_dose", { dose, other }) : (dose ?? "");
}

/** The doses of all steps, such as "40 mg, 20 mg". */
export function dosesText(dosages: readonly Dosage[] = []): string {
  const writer = writerOf(fhirContext.language);
  return [...new Set(inOrder(dosages).map((dosage) => doseText(dosage, writer)))].filter(Boolean).join(", ");
}

const everyKey = (unit: string) => codedKey("ui.dosage.stated.every", unit);
const withinKey = (unit: string) => codedKey("ui.dosage.stated.within", unit);
const lengthKey = (unit: string) => codedKey("ui.dosage.stated.for", unit);

/** "3 days" as a rhythm, a limit or a length. A unit that has no text stands as it is written. */
function timeText(keyOf: (unit: string) => string, span: TimeSpan, writer: Writer): string {
  const { number, count } = spanText(span, writer);
  // "A day" and "par jour" leave the number out, and French counts 1.5 as one.
  const isOne = span.low === 1 && span.high === 1;
  const key = keyOf(span.unit);
  const text = writer.say(key, { number, count: isOne ? 1 : Math.max(count, 2) });
  return text === key ? joinPresent([number, span.unit], " ") : text;
}

function rhythmText(repeat: TimingRepeat, writer: Writer): string {
  const { frequency, frequencyMax, period, periodMax, periodUnit = "d" } = repeat;
  // The standard means once where a period alone is given.
  const low = frequency || (frequencyMax ? undefined : 1);
  const times =
    (frequency || frequencyMax || period) &&
    writer.say("ui.dosage.stated.times", spanText({ low, high: frequencyMax ?? low }, writer));
  const every =
    period && timeText(everyKey, { low: period, high: periodMax ?? period, unit: periodUnit }, writer);
  return joinPresent([times, every].filter(Boolean), " ");
}

function listText(items: readonly string[], { say }: Writer): string {
  const last = items.at(-1) ?? "";
  return items.length > 1
    ? say("ui.dosage.stated.list", { first: items.slice(0, -1).join(", "), last })
    : last;
}

function eventText(code: string, offset: number | undefined, { say }: Writer): string {
  const event = say(codedKey("ui.dosage.when", code.replace(".", "_")));
  if (!offset) return event;
  // Where the event itself names no side, the standard means after it.
  return /^[AP]C/.test(code)
    ? say("ui.dosage.stated.minutes", { count: offset, event })
    : say("ui.dosage.stated.later", { count: offset, event });
}

function momentsText(repeat: TimingRepeat, writer: Writer): string {
  const { dayOfWeek = [], timeOfDay = [], when = [], offset } = repeat;
  const days = dayOfWeek.map((day) => writer.say(codedKey("ui.dosage.days", day)));
  const times = timeOfDay.map((time) => time.slice(0, 5));
  const parts = [
    days.length > 0 && writer.say("ui.dosage.stated.on", { dates: listText(days, writer) }),
    times.length > 0 && writer.say("ui.dosage.stated.at", { times: listText(times, writer) }),
    listText(
      when.map((code) => eventText(code, offset, writer)),
      writer,
    ),
  ];
  return parts.filter(Boolean).join(", ");
}

const boundsText = ({ start, end }: Period = {}, { say }: Writer) =>
  joinPresent(
    [
      start && say("ui.dosage.stated.from", { start: formatDate(start) }),
      end && say("ui.dosage.stated.until", { end: formatDate(end) }),
    ],
    " ",
  );

function countText({ count, countMax }: TimingRepeat, writer: Writer): string {
  if (!count && !countMax) return "";
  return writer.say("ui.dosage.stated.count", spanText({ low: count, high: countMax ?? count }, writer));
}

function needText({ asNeededBoolean, asNeededCodeableConcept }: Dosage, { say }: Writer): string {
  const reason = codeableConceptDisplay(asNeededCodeableConcept);
  if (reason) return say("ui.dosage.stated.as_needed_for", { reason });
  return asNeededBoolean || asNeededCodeableConcept ? say("ui.dosage.stated.as_needed") : "";
}

function mostInPeriod({ numerator, denominator }: Ratio, writer: Writer): string {
  const dose = quantityText(numerator, writer);
  if (!dose) return "";
  const { value = 1 } = denominator ?? {};
  const time =
    denominator && timeText(withinKey, { low: value, high: value, unit: timeUnitOf(denominator) }, writer);
  return writer.say("ui.dosage.stated.most_in", { dose, time: time ?? "" }).trim();
}

/** What must not be exceeded, and what else is said of taking it. */
function remarksOf(dosage: Dosage, writer: Writer): string[] {
  const { say } = writer;
  const {
    maxDosePerPeriod,
    maxDosePerAdministration,
    maxDosePerLifetime,
    additionalInstruction = [],
  } = dosage;
  const eachTime = quantityText(maxDosePerAdministration, writer);
  const ever = quantityText(maxDosePerLifetime, writer);
  const site = codeableConceptDisplay(dosage.site);
  const method = codeableConceptDisplay(dosage.method);
  return [
    maxDosePerPeriod ? mostInPeriod(maxDosePerPeriod, writer) : "",
    eachTime && say("ui.dosage.stated.most_each_time", { dose: eachTime }),
    ever && say("ui.dosage.stated.most_ever", { dose: ever }),
    site && say("ui.dosage.stated.site", { site }),
    method && say("ui.dosage.stated.method", { method }),
    ...additionalInstruction.map(codeableConceptDisplay),
  ].filter(Boolean);
}

const asSentence = (text: string) =>
  text && `${text[0].toUpperCase()}${text.slice(1)}${/[.!?…]$/.test(text) ? "" : "."}`;

/**
 * How a medicine is taken, in plain words: all that the dosage's fields state, and no more, as a patient would follow
 * what was filled in.
 */
export function statedPosology(dosage: Dosage = {}, language = fhirContext.language): string {
  const writer = writerOf(language);
  const { say } = writer;
  const { timing } = dosage;
  const repeat = repeatOf(timing);
  const dose = doseText(dosage, writer);
  const rates = orderedDoseFirst(dosage.doseAndRate).flatMap((rate) => rateOf(rate, writer) || []);
  const { treatment, dose: doseLength } = lengthsOf(repeat);
  const dates = (timing?.event ?? []).map((date) =>
    formatDate(date, date.includes("T") ? "DD/MM/YYYY HH:mm" : undefined),
  );
  const parts = [
    dose && say("ui.dosage.stated.dose", { dose }),
    rates.length > 0 && say("ui.dosage.stated.rate", { rate: rates.join(", ") }),
    doseLength && say("ui.dosage.stated.each_time", { length: timeText(lengthKey, doseLength, writer) }),
    rhythmText(repeat, writer),
    !hasRhythm(repeat) && codeableConceptDisplay(timing?.code),
    momentsText(repeat, writer),
    dates.length > 0 && say("ui.dosage.stated.on", { dates: listText(dates, writer) }),
    needText(dosage, writer),
    treatment && timeText(lengthKey, treatment, writer),
    boundsText(repeat.boundsPeriod, writer),
    countText(repeat, writer),
  ];
  const sentence = parts.filter(Boolean).join(", ");
  return [sentence, ...remarksOf(dosage, writer)].filter(Boolean).map(asSentence).join(" ");
}

/** Whether a dosage has every number that the editor asks for. */
export function isFullyStated(dosage?: Dosage): boolean {
  const { frequency, period, duration } = dosage?.timing?.repeat ?? {};
  return !!(dosage?.doseAndRate?.[0]?.doseQuantity?.value && frequency && period && duration);
}

/** As prescriptions were written out before, and by other parts of the platform still are. */
function filledInPosology(dosage: Dosage, language: string): string {
  const { say, number } = writerOf(language);
  const {
    frequency = 1,
    period = 1,
    periodUnit = "d",
    duration = 1,
    durationUnit = "d",
  } = dosage.timing?.repeat ?? {};
  const dose = withDoseType(dosage.doseAndRate?.[0]?.doseQuantity, dosage);
  const isTablet = !hasDoseUnit(dose) || doseUnitOf(dose) === "tablet";
  return say("ui.dosage.posology", {
    dose: number(dose?.value ?? 1),
    doseType: isTablet ? say("ui.dosage.tablets") : dose?.unit || dose?.code,
    frequency,
    period,
    periodUnit: say(codedKey("ui.dosage.units", periodUnit)),
    duration,
    durationUnit: say(codedKey("ui.dosage.units", durationUnit)),
  });
}

/** In whole words, so that "1 tablet" isn't found in "11 tablets". */
const words = (text: string) =>
  ` ${normalizeSearch(text)
    .replace(/(\d),(\d)/g, "$1.$2")
    .replace(/[.,;:](?=\s|$)/g, "")
    .replace(/\s+/g, " ")
    .trim()} `;

/** Whether the dosage's sentence says more than its fields, as a doctor's own words do. */
export function hasOwnWords(dosage: Dosage = {}): boolean {
  if (!dosage.text?.trim()) return false;
  const text = words(dosage.text);
  const isTold = DOSAGE_LANGUAGES.some(
    (language) =>
      words(statedPosology(dosage, language)).includes(text) ||
      (isFullyStated(dosage) && words(filledInPosology(dosage, language)) === text),
  );
  return !isTold;
}

/** How a dosage reads: in the words of whoever wrote it, and with all that its fields state. */
export function formatDosageInstructionPosology(dosage?: Dosage): string {
  const written = hasOwnWords(dosage) ? asSentence(dosage?.text?.trim() ?? "") : "";
  return joinPresent([written, statedPosology(dosage)], " ");
}

export const formatDosageInstructionInstructions = (dosage?: Dosage) => dosage?.patientInstruction;

/** Steps are taken one after the other where their numbers say so. */
export const isNextStep = ({ sequence }: Dosage, earlier?: Dosage) =>
  sequence !== undefined && earlier?.sequence !== undefined && sequence > earlier.sequence;

export const inOrder = (dosages: readonly Dosage[] = []): Dosage[] =>
  [...dosages].sort((one, other) => (one.sequence ?? 0) - (other.sequence ?? 0));

const routeName = (code: string, language?: string) =>
  dosageTexts(language)(codedKey("ui.dosage.routes", code));

/** In the reader's language, unless the record says more than the code, as "IV, slowly over 10 minutes" does. */
export function routeText(route?: CodeableConcept): string {
  const written = codeableConceptDisplay(route);
  const code = codeableConceptCode(route);
  if (!Object.hasOwn(ROUTES, code)) return written;
  const plain = (name: string) => name.toLowerCase().replace(/ (?:route|use)$/, "");
  const names = [code, ROUTES[code], ...DOSAGE_LANGUAGES.map((language) => routeName(code, language))];
  return names.map(plain).includes(plain(written)) ? routeName(code, fhirContext.language) : written;
}

/** All dosages of a medicine, each with its route and the instructions for the patient. */
export function dosagesText(dosages: readonly Dosage[] = []): string {
  const { say } = writerOf(fhirContext.language);
  return inOrder(dosages)
    .map((dosage, place, all) => {
      const parts = [
        formatDosageInstructionPosology(dosage),
        asSentence(routeText(dosage.route)),
        asSentence(dosage.patientInstruction?.trim() ?? ""),
      ];
      const text = joinPresent(parts, " ");
      return text && isNextStep(dosage, all[place - 1]) ? say("ui.dosage.then", { text }) : text;
    })
    .filter(Boolean)
    .join(" ");
}
