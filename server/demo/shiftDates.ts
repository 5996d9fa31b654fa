import { DAY, dateOf } from "../dates";

const DATE = /^\d{4}-\d\d-\d\d(?=T|$)/;

/** Facts of a person's life, and what the seed itself counts from today. */
const FIXED_FIELDS = new Set(["birthDate", "bornDate", "deceasedDate", "occurrenceString", "expirationDate"]);

/** A copy with every date moved by whole days; times of day stay. */
export function shiftDates<Value>(value: Value, days: number): Value {
  const text = JSON.stringify(value, (key, item) =>
    typeof item === "string" && !FIXED_FIELDS.has(key)
      ? item.replace(DATE, (date) => dateOf(Date.parse(date) + days * DAY))
      : item,
  );
  return JSON.parse(text);
}
