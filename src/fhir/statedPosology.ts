/*
 * Writes a dosage out as sentences in one language. statedPosology makes a single writer for that
 * language and passes it to the helpers, each of which words one aspect, such as rhythm, moments
 * or need. What isn't stated comes back empty or falsy and is filtered out; the rest is joined
 * with commas into the first sentence. Limits, site, method and instructions follow as sentences
 * of their own.
 */
import type { Dosage, Period, Ratio, TimingRepeat } from "fhir/r4";
import { codedKey } from "#/i18n/keys";
import { fhirContext } from "./context";
import { formatDate, shortMoment } from "./dates";
import { codeableConceptDisplay } from "./display";
import { orderedDoseFirst } from "./dosage";
import { doseText, quantityText, rateText, spanText, type Writer, writerOf } from "./doseTexts";
import { hasRhythm, lengthsOf, repeatOf, type TimeSpan, timeUnitOf } from "./doseTiming";
import { joinPresent } from "./tidyText";

const everyKey = (unit: string) => codedKey("ui.dosage.stated.every", unit);
const withinKey = (unit: string) => codedKey("ui.dosage.stated.within", unit);
const lengthKey = (unit: string) => codedKey("ui.dosage.stated.for", unit);

/** "3 days" as a rhythm, a limit or a length. A unit that has no text stands as it is written. */
function timeText(keyOf: (unit: string) => string, span: TimeSpan, writer: Writer): string {
  const { number, count } = spanText(span, writer);
  // "A day" and "par jour" leave the number out, and French counts 1.5 as one.
  const isOne = span.low === 1 && span.high === 1;
  const key = keyOf(span.unit);
  // Only a span of exactly 1 gets the singular text. A count of at least 2 for all others keeps
  // the number visible in "1.5 days" or "1 to 2 days".
  const text = writer.say(key, { number, count: isOne ? 1 : Math.max(count, 2) });
  // A missing text shows by say returning the key itself.
  return text === key ? joinPresent([number, span.unit], " ") : text;
}

function rhythmText(repeat: TimingRepeat, writer: Writer): string {
  // Without a unit the period counts in days.
  const { frequency, frequencyMax, period, periodMax, periodUnit = "d" } = repeat;
  // The standard means once where a period alone is given.
  const low = frequency || (frequencyMax ? undefined : 1);
  // A frequency of 2 with a maximum of 3 gives the span 2 to 3, and a period alone gives 1 to 1.
  // With only a maximum, low stays undefined.
  const times =
    (frequency || frequencyMax || period) &&
    writer.say("ui.dosage.stated.times", spanText({ low, high: frequencyMax ?? low }, writer));
  const every =
    period && timeText(everyKey, { low: period, high: periodMax ?? period, unit: periodUnit }, writer);
  return joinPresent([times, every].filter(Boolean), " ");
}

function listText(items: readonly string[], { say }: Writer): string {
  // The last item is kept apart so that the language can put its own word before it: a, b, c gives
  // "a, b" and "c". An empty list gives an empty text.
  const last = items.at(-1) ?? "";
  return items.length > 1
    ? say("ui.dosage.stated.list", { first: items.slice(0, -1).join(", "), last })
    : last;
}

function eventText(code: string, offset: number | undefined, { say }: Writer): string {
  // The dot separates levels in a text's key, so MORN.early is looked up as MORN_early.
  const event = say(codedKey("ui.dosage.when", code.replace(".", "_")));
  // An offset of 0 counts as none. With 30, AC, which already says before the meal, takes the
  // minutes text, while WAKE takes the later text.
  if (!offset) return event;
  // Where the event itself names no side, the standard means after it.
  return /^[AP]C/.test(code)
    ? say("ui.dosage.stated.minutes", { count: offset, event })
    : say("ui.dosage.stated.later", { count: offset, event });
}

function momentsText(repeat: TimingRepeat, writer: Writer): string {
  const { dayOfWeek = [], timeOfDay = [], when = [], offset } = repeat;
  const days = dayOfWeek.map((day) => writer.say(codedKey("ui.dosage.days", day)));
  // Drops the seconds: "08:00:00" becomes "08:00".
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
  // A maximum alone is still stated, with the lower bound left undefined.
  if (!count && !countMax) return "";
  return writer.say("ui.dosage.stated.count", spanText({ low: count, high: countMax ?? count }, writer));
}

function needText({ asNeededBoolean, asNeededCodeableConcept }: Dosage, { say }: Writer): string {
  const reason = codeableConceptDisplay(asNeededCodeableConcept);
  if (reason) return say("ui.dosage.stated.as_needed_for", { reason });
  // A concept that is present but has no text to show still means "as needed", even when the
  // boolean is absent.
  return asNeededBoolean || asNeededCodeableConcept ? say("ui.dosage.stated.as_needed") : "";
}

function mostInPeriod({ numerator, denominator }: Ratio, writer: Writer): string {
  const dose = quantityText(numerator, writer);
  if (!dose) return "";
  // A denominator without a value counts as one of its unit.
  const { value = 1 } = denominator ?? {};
  const time =
    denominator && timeText(withinKey, { low: value, high: value, unit: timeUnitOf(denominator) }, writer);
  // Without a denominator the time is empty, and trim removes the blank it would leave at the end.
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
  // This is also the order of the sentences: limits, site, method, then the instructions as
  // listed.
  return [
    maxDosePerPeriod ? mostInPeriod(maxDosePerPeriod, writer) : "",
    eachTime && say("ui.dosage.stated.most_each_time", { dose: eachTime }),
    ever && say("ui.dosage.stated.most_ever", { dose: ever }),
    site && say("ui.dosage.stated.site", { site }),
    method && say("ui.dosage.stated.method", { method }),
    ...additionalInstruction.map(codeableConceptDisplay),
  ].filter(Boolean);
}

/**
 * "apply thinly" becomes "Apply thinly.", while "Shake well!" keeps its own mark. Only the first
 * letter is raised, so a unit such as mL stays intact. An empty text is returned before its first
 * letter is read.
 */
export const asSentence = (text: string) =>
  text && `${text[0].toUpperCase()}${text.slice(1)}${/[.!?…]$/.test(text) ? "" : "."}`;

/**
 * How a medicine is taken, in plain words: all that the dosage's fields state, and no more, as a patient would follow
 * what was filled in.
 */
export function statedPosology(dosage: Dosage = {}, language = fhirContext.language): string {
  const writer = writerOf(language);
  const { say } = writer;
  const { timing } = dosage;
  // repeatOf has to return an object even without a timing, because boundsPeriod is read from it
  // unchecked.
  const repeat = repeatOf(timing);
  const dose = doseText(dosage, writer);
  // A rate without text becomes an empty list, which flatMap drops, so the length counts only
  // rates that can be stated.
  const rates = orderedDoseFirst(dosage.doseAndRate).flatMap((rate) => rateText(rate, writer) || []);
  // Two different lengths: treatment is for how long the medicine is taken, doseLength how long
  // each intake lasts.
  const { treatment, dose: doseLength } = lengthsOf(repeat);
  const dates = (timing?.event ?? []).map(shortMoment);
  // The order here is the order of the sentence. The timing's code is worded only where the repeat
  // gives no rhythm, so that the rhythm isn't told twice.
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
  // If no part had text, the empty sentence is dropped here, so the remarks don't start with a
  // blank.
  return [sentence, ...remarksOf(dosage, writer)].filter(Boolean).map(asSentence).join(" ");
}
