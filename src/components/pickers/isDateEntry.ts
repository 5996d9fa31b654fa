import { readDate } from "#/fhir/dates";

const WHOLE_DAY = /^\d{4}-\d{2}-\d{2}/;

/** Whether a text is a day or an instant of the calendar. */
export const isDateEntry = (text: string) => WHOLE_DAY.test(text) && readDate(text) !== undefined;
