import type { Dayjs } from "dayjs";

interface CalendarGrid {
  columns: number;
  /** Every cell is the given day moved to another place of the grid, so that a choice keeps what it doesn't change. */
  cells: (day: Dayjs) => Dayjs[];
  /** How a cell is written and how it is read out. */
  text: string;
  name: string;
  /** How far the arrows beside the heading lead. */
  page: [count: number, unit: CalendarUnit];
  /** What is chosen after it. */
  next?: CalendarUnit;
}

export type CalendarUnit = "day" | "month" | "year";

const YEARS_SHOWN = 20;

export const CALENDAR_GRIDS: Record<CalendarUnit, CalendarGrid> = {
  day: {
    columns: 7,
    cells: (day) => sequence(day.daysInMonth(), (index) => day.date(index + 1)),
    text: "D",
    name: "dddd LL",
    page: [1, "month"],
  },
  month: {
    columns: 3,
    cells: (day) => sequence(12, (index) => day.month(index)),
    text: "MMMM",
    name: "MMMM YYYY",
    page: [1, "year"],
    next: "day",
  },
  year: {
    columns: 4,
    cells: (day) =>
      sequence(YEARS_SHOWN, (index) => day.year(day.year() - (day.year() % YEARS_SHOWN) + index)),
    text: "YYYY",
    name: "YYYY",
    page: [YEARS_SHOWN, "year"],
    next: "month",
  },
};

/** The days of the week in the order of the language, the first of them on or before the first of the month. */
export const firstWeekOf = (day: Dayjs) => {
  const start = day.startOf("month").startOf("week");
  return sequence(7, (index) => start.add(index, "day"));
};

const sequence = <T>(length: number, item: (index: number) => T) =>
  Array.from({ length }, (_, index) => item(index));
