import type { Age, Period, Range } from "fhir/r4";
import type { TFunction } from "i18next";
import { formatPeriod } from "#/fhir/dates";
import { momentText, writtenMoment } from "./recordTexts";

const AGE_UNITS = new Map([
  ["a", "ui.stated_time.years"],
  ["mo", "ui.stated_time.months"],
  ["wk", "ui.stated_time.weeks"],
  ["d", "ui.stated_time.days"],
]);

export function ageText({ value, code, unit, comparator }: Age, t: TFunction): string {
  if (value === undefined) return "";
  const key = AGE_UNITS.get(code ?? unit ?? "");
  return `${comparator ?? ""}${key ? t(key, { count: value }) : [value, unit ?? code].filter(Boolean).join(" ")}`;
}

const rangeText = ({ low, high }: Range, t: TFunction) =>
  [low && ageText(low, t), high && ageText(high, t)].map((age) => age || "…").join(" – ");

/**
 * When something was, in whichever form the record tells it. The stem is the name that the forms have in common, such
 * as "onset".
 */
export function statedTime(record: object | undefined, stem: string, t: TFunction): string {
  const read = <Value>(form: string) =>
    (record as Record<string, Value | undefined> | undefined)?.[`${stem}${form}`];
  const text = read<string>("String");
  if (text) return writtenMoment(text);
  const moment = read<string>("DateTime") ?? read<string>("Date");
  if (moment) return momentText(moment);
  const age = read<Age>("Age");
  if (age) return t("ui.stated_time.at", { age: ageText(age, t) });
  const range = read<Range>("Range");
  if (range) return t("ui.stated_time.at", { age: rangeText(range, t) });
  return formatPeriod(read<Period>("Period"));
}
