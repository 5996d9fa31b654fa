import type { Dayjs } from "dayjs";

interface CalendarGrid {
  columns: number;
  /** What one cell stands for. */
  of: "day" | "month" | "year";
  /** Every cell is the given day moved to another place of the grid, so that a choice keeps what it doesn't change. */
  cells: (day: Dayjs, week: WeekUnit) => Dayjs[];
  /** How a cell is written and how it is read out. */
  text: string;
  name: string;
  /** How far the arrows beside the heading lead. */
  page: [count: number, unit: CalendarUnit];
  /** What is chosen after it. */
  next?: "month";
}

/** As the language counts it, or from Monday. */
type WeekUnit = "week" | "isoWeek";

export type CalendarUnit = "week" | "day" | "month" | "year";

const YEARS_SHOWN = 20;

export const CALENDAR_GRIDS: Record<CalendarUnit, CalendarGrid> = {
  week: {
    columns: 7,
    of: "day",
    cells: (day, week) => daysFrom(day.startOf(week)),
    text: "D",
    name: "dddd LL",
    page: [1, "week"],
  },
  day: {
    columns: 7,
    of: "day",
    cells: (day) => sequence(day.daysInMonth(), (index) => day.date(index + 1)),
    text: "D",
    name: "dddd LL",
    page: [1, "month"],
  },
  month: {
    columns: 3,
    of: "month",
    cells: (day) => sequence(12, (index) => day.month(index)),
    text: "MMMM",
    name: "MMMM YYYY",
    page: [1, "year"],
  },
  year: {
    columns: 4,
    of: "year",
    cells: (day) =>
      sequence(YEARS_SHOWN, (index) => day.year(day.year() - (day.year() % YEARS_SHOWN) + index)),
    text: "YYYY",
    name: "YYYY",
    page: [YEARS_SHOWN, "year"],
    next: "month",
  },
};

/** The days of the week in the order of the language, the first of them on or before the first of the month. */
export const firstWeekOf = (day: Dayjs, week: WeekUnit) => daysFrom(day.startOf("month").startOf(week));

const daysFrom = (start: Dayjs) => sequence(7, (index) => start.add(index, "day"));

const sequence = <T>(length: number, item: (index: number) => T) =>
  Array.from({ length }, (_, index) => item(index));
