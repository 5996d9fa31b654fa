/**
 * Provides day arithmetic and calendar dates, all in UTC.
 */
export const DAY = 86_400_000;

/** "YYYY-MM-DD" that the calendar has. */
export const isDate = (text: unknown): text is string =>
  typeof text === "string" &&
  /^\d{4}-\d\d-\d\d$/.test(text) &&
  !Number.isNaN(Date.parse(text)) &&
  new Date(text).toISOString().startsWith(text);

/**
 * At 00:30 in Yaoundé this still gives the day before.
 */
export const dateOf = (time: number) => new Date(time).toISOString().slice(0, 10);
