/*
 * Checks fromNow against a frozen clock: hours on the same day or below 22 hours, otherwise
 * calendar days, so Friday evening to Monday morning makes three.
 */
import dayjs from "dayjs";
import { fromNow } from "./recordTexts";

test.each([
  ["2026-12-25T20:00", "2026-12-28T08:00", "in 3 days"],
  ["2026-12-25T22:00", "2026-12-27T09:00", "in 2 days"],
  ["2026-12-25T20:00", "2026-12-26T08:00", "in 12 hours"],
  ["2026-12-25T08:00", "2026-12-26T20:00", "in a day"],
  ["2026-12-25T23:30", "2026-12-25T08:30", "15 hours ago"],
  ["2026-12-25T23:30", "2026-12-20", "5 days ago"],
])("on %s, %s is %s", (now, then, text) => {
  // fromNow reads the clock itself, so the time must be set before the call.
  jest.useFakeTimers({ now: new Date(now) });
  expect(fromNow(dayjs(then))).toBe(text);
});
