/*
 * Turns the doses and rates of a dosage into short texts in one language. A `Writer` for that
 * language is passed down through the functions: a quantity or range becomes a span of numbers,
 * the span becomes an amount with its unit, and `doseText` joins the amounts of one dosage.
 * `dosesText` does so for a list of steps, in the interface language. Absent values give an empty
 * text, which is left out when texts are joined.
 */
import type { Dosage, DosageDoseAndRate, Quantity, Range } from "fhir/r4";
import { type DosageTexts, dosageTexts } from "#/i18n/dosageTexts";
import { codedKey } from "#/i18n/keys";
import { fhirContext } from "./context";
import { inOrder, orderedDoseFirst } from "./dosage";
import type { Span } from "./doseTiming";
import { doseUnitOf, hasDoseUnit } from "./doseUnits";
import { getExtension } from "./extensions";
import { decimalsOf } from "./numbers";
import { joinPresent } from "./tidyText";

/** Texts and numbers of one language. */
export interface Writer {
  say: DosageTexts;
  number: (value: number) => string;
}

export const writerOf = (language = "en"): Writer => ({
  say: dosageTexts(language),
  // By default `toLocaleString` keeps three decimals at most and would show 0.0625 as 0.063.
  number: (value) => value.toLocaleString(language, { maximumFractionDigits: decimalsOf(value) }),
});

/** "2", "1 to 2", "up to 2"; `count` chooses between singular and plural. */
export function spanText({ low, high }: Span, { say, number }: Writer) {
  // The upper end decides: "1 to 2" takes the plural of 2. A span with neither end would read "up
  // to 0", so callers return early for it.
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

export function quantityText(quantity: Quantity | undefined, writer: Writer): string {
  const { value, comparator } = quantity ?? {};
  // Zero is a value and is written; only an absent one gives no text.
  if (!quantity || value === undefined) return "";
  return joinPresent([comparator, amountText({ low: value, high: value }, quantity, writer)], " ");
}

function rangeText({ low, high }: Range, writer: Writer): string {
  // One unit serves both ends, taken from the first that names one.
  const unit = [low, high].find(hasDoseUnit) ?? {};
  return low?.value === undefined && high?.value === undefined
    ? ""
    : amountText({ low: low?.value, high: high?.value }, unit, writer);
}

/** Of a dosage's kind of dose, where its quantity names no unit. */
export function withDoseType(quantity: Quantity | undefined, dosage: Dosage): Quantity | undefined {
  const type = getExtension(dosage, "dose-type")?.valueCode;
  // A value of 3 without a unit and the type "drops" give 3 with the unit "drops", in a copy.
  return quantity && type && !hasDoseUnit(quantity) ? { ...quantity, unit: type } : quantity;
}

function doseOf({ doseQuantity, doseRange }: DosageDoseAndRate, dosage: Dosage, writer: Writer): string {
  return doseRange ? rangeText(doseRange, writer) : quantityText(withDoseType(doseQuantity, dosage), writer);
}

export function rateText({ rateQuantity, rateRange, rateRatio }: DosageDoseAndRate, writer: Writer): string {
  if (rateRange) return rangeText(rateRange, writer);
  if (!rateRatio) return quantityText(rateQuantity, writer);
  const amount = quantityText(rateRatio.numerator, writer);
  const { value, unit, code } = rateRatio.denominator ?? {};
  // A denominator of 1 h is written "h", one of 24 h "24 h".
  const time = joinPresent(
    [value !== 1 && value !== undefined ? writer.number(value) : "", unit || code],
    " ",
  );
  return amount && time ? writer.say("ui.dosage.stated.rate_per", { amount, time }) : amount;
}

/** What is given each time. What was ordered stands first, what it was worked out from behind it. */
export function doseText(dosage: Dosage, writer: Writer): string {
  // An empty text becomes an empty array, which `flatMap` drops, so the first rate that says
  // something is the dose.
  const [dose, ...others] = orderedDoseFirst(dosage.doseAndRate).flatMap(
    (rate) => doseOf(rate, dosage, writer) || [],
  );
  const other = [...new Set(others)].filter((text) => text !== dose).join(", ");
  return other ? writer.say("ui.dosage.stated.with_dose", { dose, other }) : (dose ?? "");
}

/** The doses of all steps, such as "40 mg, 20 mg". */
export function dosesText(dosages: readonly Dosage[] = []): string {
  const writer = writerOf(fhirContext.language);
  // Steps of 40 mg, 20 mg and again 40 mg give "40 mg, 20 mg": a repeated dose isn't told twice.
  return [...new Set(inOrder(dosages).map((dosage) => doseText(dosage, writer)))].filter(Boolean).join(", ");
}
