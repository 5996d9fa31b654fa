/*
 * Checks `dayRows` against a faked clock: which half hours are current, which can still be booked
 * and which entries they hold. The dates are built from local parts because the rows are named by
 * local times.
 */
import type { CalendarEntry } from "#/components/appointments/calendarEntry";
import { dayRows } from "./dayRows";

const at = (day: number, hour: number, minute = 0, ms = 0) => new Date(2030, 0, day, hour, minute, 0, ms);
const slot = (start: Date) =>
  ({ resourceType: "Slot", id: "s", start: start.toISOString() }) as CalendarEntry;
const starts = (rows: ReturnType<typeof dayRows>) => rows.map(({ start }) => start);

afterEach(() => jest.useRealTimers());

// Both ends of a row count as current, so at exactly 10:30 the rows 10:00 and 10:30 both match.
// Half a second past 10:00 the first row is still open, since the clock is cut to the minute
// before comparing.
test.each([
  ["a quarter past", at(8, 10, 15), ["10:00"], "10:30"],
  ["within its first minute", at(8, 10, 0, 500), ["10:00"], "10:00"],
  ["on the border of two", at(8, 10, 30), ["10:00", "10:30"], "10:30"],
])("the current half hour %s", (_, now, current, firstOpen) => {
  jest.useFakeTimers({ now });
  const rows = dayRows([], "2030-01-08");
  expect(starts(rows.filter(({ isCurrent }) => isCurrent))).toEqual(current);
  expect(rows.find(({ isDisabled }) => !isDisabled)?.start).toBe(firstOpen);
});

test("a day holds what begins in its half hours", () => {
  jest.useFakeTimers({ now: at(8, 12) });
  // 7:30 lies before the first row and the fourth slot on another day, so neither turns up. 9:15
  // is held by the 9:00 row but marks no slot start, as no row begins at 9:15.
  const [early, quarter, sharp] = [slot(at(9, 7, 30)), slot(at(9, 9, 15)), slot(at(9, 11))];
  const rows = dayRows([early, quarter, sharp, slot(at(10, 9))], "2030-01-09");
  expect(rows.flatMap(({ items }) => items)).toEqual([quarter, sharp]);
  expect(starts(rows.filter(({ isSlotStart }) => isSlotStart))).toEqual(["11:00"]);
  expect(rows.at(-1)).toMatchObject({
    start: "19:30",
    end: "20:00",
    isDisabled: false,
    isDayWithItems: true,
  });
  expect(dayRows([], "2030-01-07").every(({ isDisabled }) => isDisabled)).toBe(true);
});
