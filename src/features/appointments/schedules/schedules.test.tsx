/*
 * Checks how form input becomes offered days, a schedule and slots, and how the form stores them.
 * The first tests call the generation functions directly on small inputs, while the last one
 * drives the drawn form with mocked save callbacks. Cases that depend on today freeze the clock at
 * noon on 7 January 2030, and the clock and the shared profile store are reset after each test.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import { draw } from "#/testing/draw";
import { AppointmentScheduleForm } from "./AppointmentScheduleForm";
import {
  generateFromDate,
  openingSchedule,
  pastPart,
  type ScheduleGenerationInput,
  scheduleDays,
  scheduleOf,
  scheduleWeekdays,
  type Weekday,
} from "./scheduleGeneration";

const MORNING = [{ start: "09:00", end: "10:00" }];
// A Monday.
const DATE = "2030-01-07";

/**
 * The opening values come first and `changes` last, so `numberOfRepeat` stays 1 unless a case sets
 * it. The weekdays are copied because the input type wants a mutable array.
 */
const weekly = (weekDays: readonly Weekday[], changes: Partial<ScheduleGenerationInput> = {}) => ({
  ...openingSchedule(),
  date: DATE,
  frequency: true,
  slots: MORNING,
  weekDays: [...weekDays],
  ...changes,
});

afterEach(() => {
  jest.useRealTimers();
  general$.userProfile.set(undefined);
});

// The end moves on to the latest chosen weekday of its week. For the first row, 16 January is a
// Wednesday (index 2) and Friday has index 4, so the last day is the 18th, giving 7, 9, 11, 14, 16
// and 18. A repeat of 2 adds two weeks, hence 1 February.
test.each<[string, readonly Weekday[], Partial<ScheduleGenerationInput>, number, string | undefined]>([
  ["to the week's last chosen day", ["Mon", "Wed", "Fri"], { endDate: "2030-01-16" }, 6, "2030-01-18"],
  [
    "two weeks further",
    ["Mon", "Wed", "Fri"],
    { endDate: "2030-01-16", numberOfRepeat: 2 },
    12,
    "2030-02-01",
  ],
  ["every day to the Sunday", scheduleWeekdays, { endDate: "2030-01-09" }, 7, "2030-01-13"],
  ["on Mondays to the end itself", ["Mon"], { endDate: "2030-01-17" }, 2, "2030-01-14"],
  ["through this week without an end", ["Tue", "Thu"], {}, 2, "2030-01-10"],
  ["on no day when the end lies before", ["Mon"], { endDate: "2030-01-01" }, 0, undefined],
  [
    "over the night of summer time",
    scheduleWeekdays,
    { date: "2030-03-29", endDate: "2030-04-02" },
    10,
    "2030-04-07",
  ],
])("times are repeated %s", (_, weekDays, changes, count, last) => {
  // An empty end counts from now, so the case without one depends on this Monday: Thursday has
  // index 3, which leads to 10 January.
  jest.useFakeTimers({ now: new Date(2030, 0, 7, 12) });
  const days = scheduleDays(weekly(weekDays, changes));
  expect([days.length, days.at(-1)]).toEqual([count, last]);
});

test("a schedule ends with its own end date, its slots are local times", () => {
  // The Friday offered for this end is the 11th, yet the horizon keeps the 9th as entered.
  const schedule = scheduleOf(weekly(["Fri"], { endDate: "2030-01-09" }), "PractitionerRole/r");
  expect(schedule.planningHorizon).toEqual({ start: DATE, end: "2030-01-09" });
  const [slot] = generateFromDate(DATE, MORNING, { ...schedule, id: "s" });
  expect(slot).toMatchObject({ status: "free", schedule: { reference: "Schedule/s" } });
  // The offset is left open because it follows the time zone of the machine running the test.
  expect(slot.start).toMatch(/^2030-01-07T09:00:00[+-]\d\d:\d\d$/);
});

test.each([
  ["2030-01-06", "date"],
  ["2030-01-07", "slot"],
  ["2030-01-08", undefined],
])("a morning of %s, asked for at noon of the 7th", (date, expected) => {
  // At noon the 6th is over as a day, on the 7th only the 09:00 start has passed, and on the 8th
  // nothing has.
  jest.useFakeTimers({ now: new Date(2030, 0, 7, 12) });
  expect(pastPart({ ...openingSchedule(), date, slots: MORNING })).toBe(expected);
});

test("a doctor's times are stored after their schedule, and the form stays until both are", async () => {
  jest.spyOn(Toast, "show").mockImplementation();
  general$.userProfile.set({
    extension: [
      { url: "roles", valueCode: "Doctor" },
      { url: "role", valueReference: { reference: "PractitionerRole/own" } },
    ],
  });
  const setShow = jest.fn();
  const onSave = jest.fn(async (schedule) => ({ ...schedule, id: "s" }));
  // The first attempt to store the slots reports failure and later ones succeed, which forces a
  // second press on Save.
  const onSaveBundle = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  draw(<AppointmentScheduleForm show setShow={setShow} onSave={onSave} onSaveBundle={onSaveBundle} />, {
    tenant: { type: "ehr" },
    searchResources: async () => [] as never,
  });
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Next" })));
  for (const [field, hour] of [
    ["Start time", "09"],
    ["End time", "10"],
  ]) {
    fireEvent.press(screen.getByRole("button", { name: new RegExp(field) }));
    fireEvent.press(screen.getAllByText(hour)[0]);
    await act(async () => fireEvent.press(screen.getAllByText("00").at(-1) as never));
  }
  const save = screen.getByRole("button", { name: "Save" });
  await waitFor(() => expect(save).toBeEnabled());
  await act(async () => fireEvent.press(save));
  expect(onSave).toHaveBeenCalledWith(
    expect.objectContaining({ actor: [{ reference: "PractitionerRole/own" }] }),
  );
  expect(setShow).not.toHaveBeenCalled();
  // The second press must reuse the schedule already stored: `onSave` stays at one call while the
  // bundle is sent again, and only then does the form close.
  await act(async () => fireEvent.press(save));
  expect(onSave).toHaveBeenCalledTimes(1);
  expect(onSaveBundle.mock.lastCall[0].entry).toHaveLength(1);
  expect(setShow).toHaveBeenCalledWith(false);
});
