import { DAY, dateOf } from "../dates";

const CLOSED_DAYS = [0, 6];

/** Times of the demo, counted from its first start; Cameroon is one hour ahead of UTC all year. */
export function daysFrom(now: number, minutesLater = 0) {
  const day = (offset: number) => dateOf(now + offset * DAY);
  const at = (offset: number, time: string) =>
    new Date(Date.parse(`${day(offset)}T${time}:00+01:00`) + minutesLater * 60_000).toISOString();
  return {
    day,
    at,
    /** On that day, or on the first one after it on which doctors work. */
    nextOpen(offset: number, time: string): string {
      const isClosed = CLOSED_DAYS.includes(new Date(day(offset)).getUTCDay());
      return isClosed ? this.nextOpen(offset + 1, time) : at(offset, time);
    },
    bornAt: (age: number, monthAndDay: string) => {
      const thisYear = Number(day(0).slice(0, 4));
      const hadBirthday = monthAndDay <= day(0).slice(5);
      return `${thisYear - age - (hadBirthday ? 0 : 1)}-${monthAndDay}`;
    },
  };
}

export type DemoDays = ReturnType<typeof daysFrom>;
