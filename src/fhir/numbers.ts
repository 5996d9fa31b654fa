import type { Duration, Quantity, Range } from "fhir/r4";
import { fhirContext } from "./context";
import { isPresent, joinPresent } from "./tidyText";

/** As the interface language writes it: "13,500" is thirteen and a half to a French reader. */
export const formatNumber = (value?: number) => value?.toLocaleString(fhirContext.language) ?? "";

export const decimalSign = () => ((1.1).toLocaleString(fhirContext.language).includes(",") ? "," : ".");

/** To be edited: with all its digits, ungrouped, and the decimal sign of the interface language. */
export const writeDecimal = (value: number | undefined) =>
  value === undefined ? "" : String(value).replace(".", decimalSign());

/** With as many digits after the decimal sign, so that numbers below each other line up. */
export const formatDecimal = (value: number, digits = 1) =>
  value.toLocaleString(fhirContext.language, {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  });

/** For what is only counted in whole ones, such as packages; a part of one takes a whole one. */
export const wholeNumber = (value?: number) => value && Math.ceil(value);

export const formatQuantity = (quantity?: Quantity) =>
  joinPresent([quantity?.comparator, allDigits(quantity?.value), quantity?.unit], " ");

/** More are refused by older devices. */
const MOST_DECIMALS = 20;

/** How many decimals the number has. Asked for more, older devices write 500 as 499.99999999999994. */
export function decimalsOf(value: number): number {
  const [digits, exponent = "0"] = String(value).split("e");
  const decimals = (digits.split(".")[1]?.length ?? 0) - Number(exponent);
  return Math.min(Math.max(decimals, 0), MOST_DECIMALS);
}

/** A measured value or a dose is never rounded; some are written with at least so many decimals. */
export const allDigits = (value?: number, decimals = 0) =>
  value?.toLocaleString(fhirContext.language, {
    minimumFractionDigits: decimals,
    maximumFractionDigits: Math.max(decimals, decimalsOf(value)),
  });

/** Nobody measures to the fifth decimal place: such digits come out of a computation. */
export function formatMeasured(value?: number): string {
  if (value === undefined) return "";
  if (decimalsOf(value) <= 4) return allDigits(value) ?? "";
  return allDigits(Math.abs(value) < 1 ? Number(value.toPrecision(3)) : Number(value.toFixed(2))) ?? "";
}

export function formatRange(range?: Range): string {
  const low = formatMeasured(range?.low?.value);
  const high = formatMeasured(range?.high?.value);
  const unit = range?.low?.unit || range?.high?.unit;
  if (isPresent(low) && isPresent(high)) return joinPresent([`${low} - ${high}`, unit], " ");
  if (isPresent(low)) return joinPresent([`>= ${low}`, unit], " ");
  if (isPresent(high)) return joinPresent([`<= ${high}`, unit], " ");
  return "";
}

export const formatDuration = (duration?: Duration) => joinPresent([duration?.value, duration?.unit], " ");
