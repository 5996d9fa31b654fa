import dayjs from "dayjs";
import { type CalendarEntry, isSlot } from "#/components/appointments/calendarEntry";
import { dayKey, timeKey } from "#/fhir/dates";

const FIRST_HOUR = 8;
const MINUTES = 30;
const ROWS = 24;

/** Half an hour of a day. */
export interface DayRow {
  /** Local times "HH:mm". */
  start: string;
  end: string;
  /** The start in the language's format. */
  label: string;
  isCurrent: boolean;
  /** It can't be booked any more. */
  isDisabled: boolean;
  isSlotStart: boolean;
  isDayWithItems: boolean;
  items: readonly CalendarEntry[];
}

/** When the day's free times begin, with an empty text for anything else, and whether it holds anything at all. */
function findAppointment(items: readonly CalendarEntry[], day: string) {
  const isOfDay = ({ start }: CalendarEntry) => Boolean(start) && dayKey(start) === day;
  return {
    hours: items.map((item) => (isSlot(item) && isOfDay(item) ? timeKey(item.start) : "")),
    isAppointment: items.some(isOfDay),
  };
}

/** The day from 8 in the morning to 8 in the evening, as it stands now. */
export function dayRows(items: readonly CalendarEntry[], day: string): DayRow[] {
  const now = dayjs();
  const today = dayKey(now);
  const { hours, isAppointment } = findAppointment(items, day);

  return Array.from({ length: ROWS }, (_, place) => {
    const start = dayjs(day)
      .hour(FIRST_HOUR)
      .minute(place * MINUTES);
    const end = start.add(MINUTES, "minute");
    return {
      start: timeKey(start),
      end: timeKey(end),
      label: start.format("LT"),
      isCurrent: !start.isAfter(now) && !end.isBefore(now),
      isDisabled: day < today || (day === today && start.isBefore(now.startOf("minute"))),
      isSlotStart: hours.includes(timeKey(start)),
      isDayWithItems: isAppointment,
      items: items.filter((item) => {
        const begin = Date.parse(item.start ?? "");
        return begin >= start.valueOf() && begin < end.valueOf();
      }),
    };
  });
}
