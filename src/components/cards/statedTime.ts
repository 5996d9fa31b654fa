/*
 * Puts the time of a record into words. timeForms splits what the record has under a stem into
 * forms, and the first one present is used, in the order text, moment, age, range, with the period
 * as the fallback.
 */
import type { Age, Range } from "fhir/r4";
import type { TFunction } from "i18next";
import { formatPeriod } from "#/fhir/dates";
import { timeForms } from "#/fhir/statedTime";
import { momentText, writtenMoment } from "./recordTexts";

const AGE_UNITS = new Map([
  ["a", "ui.stated_time.years"],
  ["mo", "ui.stated_time.months"],
  ["wk", "ui.stated_time.weeks"],
  ["d", "ui.stated_time.days"],
]);

function ageText({ value, code, unit, comparator }: Age, t: TFunction): string {
  if (value === undefined) return "";
  const key = AGE_UNITS.get(code ?? unit ?? "");
  // An age of 5 with code "a" goes to the translation with count 5; code "h" with unit "hours" is
  // not in the map and reads "5 hours".
  return `${comparator ?? ""}${key ? t(key, { count: value }) : [value, unit ?? code].filter(Boolean).join(" ")}`;
}

/**
 * An absent or empty bound shows as "…", so a range with only a high of 5 h reads "… – 5 h".
 */
const rangeText = ({ low, high }: Range, t: TFunction) =>
  [low && ageText(low, t), high && ageText(high, t)].map((age) => age || "…").join(" – ");

/** When something was, in whichever form the record tells it. */
export function statedTime(record: object | undefined, stem: string, t: TFunction): string {
  const { text, moment, age, range, period } = timeForms(record, stem);
  if (text) return writtenMoment(text);
  if (moment) return momentText(moment);
  if (age) return t("ui.stated_time.at", { age: ageText(age, t) });
  if (range) return t("ui.stated_time.at", { age: rangeText(range, t) });
  return formatPeriod(period);
}
