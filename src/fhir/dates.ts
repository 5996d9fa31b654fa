import dayjs, { type Dayjs } from "dayjs";
import advancedFormat from "dayjs/plugin/advancedFormat";
import localizedFormat from "dayjs/plugin/localizedFormat";
import type { Period } from "fhir/r4";

// "5th"
dayjs.extend(advancedFormat);
// Patterns such as "L", the short date of the language in use. After the other, which reads what they stand for.
dayjs.extend(localizedFormat);

const ISO_DATE =
  /^(\d{4})(?:-(\d{2})(?:-(\d{2})(?:[T ]\d{2}:\d{2}(?::\d{2}(?:\.\d+)?)?(?:Z|[+-]\d{2}:?\d{2})?)?)?)?$/;

const daysIn = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate();

/**
 * An ISO 8601 date or instant, in local time. The date library alone would also find a date in "Room 12" and
 * take the 31st of February for a day in March.
 */
export function readDate(text: string): Dayjs | undefined {
  const parts = ISO_DATE.exec(text);
  if (!parts) return undefined;
  const [year, month, day] = [Number(parts[1]), Number(parts[2] ?? 1), Number(parts[3] ?? 1)];
  if (month < 1 || month > 12 || day < 1 || day > daysIn(year, month)) return undefined;
  const date = dayjs(text);
  return date.isValid() ? date : undefined;
}

/** What a control reports as "31/12/2026 at 09:05", as an instant. Any other text comes back unchanged. */
export const enteredInstant = (text: string) =>
  text.replace(/^(\d{2})\/(\d{2})\/(\d{4}) at (\d{2}:\d{2})$/, (_, day, month, year, time) =>
    dayjs(`${year}-${month}-${day}T${time}`).toISOString(),
  );

/** The local day as "YYYY-MM-DD"; such texts sort by date. */
export const dayKey = (date?: dayjs.ConfigType) => dayjs(date).format("YYYY-MM-DD");

/** The local time of day as "HH:mm". */
export const timeKey = (date: dayjs.ConfigType) => dayjs(date).format("HH:mm");

const isEnglish = () => dayjs.locale().startsWith("en");

/** "March 5th 2025", in the order of the language. */
export const longDate = (date: dayjs.ConfigType) => dayjs(date).format(isEnglish() ? "MMMM Do YYYY" : "LL");

/** "Wednesday, March 5th 2025", in the order of the language. */
export const longDay = (date: dayjs.ConfigType) =>
  dayjs(date).format(isEnglish() ? "dddd, MMMM Do YYYY" : "dddd LL");

/**
 * In the device's local time. A text that is no date comes back unchanged, and so does a year: nobody said that it
 * was the 1st of January.
 */
export function formatDate(date?: string, pattern = "DD/MM/YYYY"): string {
  if (!date || /^\d{4}$/.test(date)) return date || "";
  const isMonth = /^\d{4}-\d{2}$/.test(date);
  return readDate(date)?.format(isMonth ? "MM/YYYY" : pattern) || date;
}

/** For titles, which take a second line: it begins neither within "March 5, 2025" nor with "AM". */
export const formatTitleDate = (date: string | undefined, pattern: string) =>
  formatDate(date, pattern).replace(/ (?=\d+, \d{4}|[AP]M$)|(,) (?=\d{4})/g, "$1\u00a0");

export const formatDateTime = (date?: string, pattern = "DD/MM/YYYY HH:mm") => formatDate(date, pattern);

/** The day and, where the record tells it, the time, in digits. */
export const shortMoment = (date = "") => (date.includes("T") ? formatDateTime(date) : formatDate(date, "L"));

/** Its first and last day; dots stand for an open end. */
export const formatPeriod = ({ start, end }: Period = {}) =>
  start || end ? `${formatDate(start, "L") || "…"} - ${formatDate(end, "L") || "…"}` : "";

/** Its last day, month or year, as exactly as it is known, is over. */
export const hasEnded = ({ end = "" }: Period = {}) => {
  const last = end.slice(0, 10);
  return last !== "" && last < dayKey().slice(0, last.length);
};

/** Completed years. */
export const calculateAge = (birthDate?: string) =>
  dayjs().diff((birthDate && readDate(birthDate)) || dayjs(), "year");
