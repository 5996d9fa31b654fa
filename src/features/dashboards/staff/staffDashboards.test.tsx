/*
 * Checks which tasks reach staff and what a press hands back to the page around the dashboards.
 * The selection of upcoming tasks is tested as a plain function, while both dashboards are drawn
 * at a width of 1400. For the facility, `open` supplies a mock for each action and returns them,
 * so a test presses something on the screen and then reads the call. A doctor's profile is put
 * into the shared store before each test and removed after it.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { Appointment, Task } from "fhir/r4";
import { general$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { EHRDashboard, type EHRDashboardProps } from "./EHRDashboard";
import { InsurerDashboard } from "./InsurerDashboard";
import { upcomingTasks } from "./taskTexts";

const inDays = (days: number) => dayjs().add(days, "day").toISOString();
/**
 * The description doubles as the id, so a result can be checked by reading ids alone. `changes` is
 * spread last: an explicit `executionPeriod: undefined` therefore removes the default start of
 * tomorrow.
 */
const task = (description: string, changes: Partial<Task> = {}): Task => ({
  resourceType: "Task",
  id: description,
  status: "requested",
  intent: "order",
  description,
  executionPeriod: { start: inDays(1) },
  ...changes,
});
const typed = (code: string) => ({
  extension: [{ url: "type", valueCodeableConcept: { coding: [{ code }] } }],
});

/**
 * Starting at the last moment of today keeps the appointment both on today's date and still ahead,
 * at whatever hour the tests run.
 */
const APPOINTMENT: Appointment = {
  resourceType: "Appointment",
  id: "a",
  status: "booked",
  start: dayjs().endOf("day").toISOString(),
  participant: [],
};

/**
 * `changes` comes after the defaults and the mocks, so a test replaces just the lists it cares
 * about.
 */
async function open(changes: Partial<EHRDashboardProps>) {
  openAt(1400);
  const actions = {
    onDetailTaskResource: jest.fn(),
    onDetailAppointment: jest.fn(),
    onAddAppointment: jest.fn(),
    onAddSchedule: jest.fn(),
    onStartConsultation: jest.fn(),
    onCancelCalendarItem: jest.fn(),
    onRescheduleAppointment: jest.fn(),
    onConfirmAppointment: jest.fn(),
    onCloseTask: jest.fn(),
  };
  draw(<EHRDashboard tasks={[]} appointments={[]} availability={[]} {...actions} {...changes} />, {
    tenant: { type: "ehr" },
    searchResources: async () => [] as never,
  });
  // Lets promises started by the first drawing settle, so their state updates are done before a
  // test looks at the screen.
  await act(async () => {});
  return actions;
}

beforeEach(() =>
  general$.userProfile.set({
    firstName: "Solange",
    lastName: "Mballa",
    extension: [{ url: "roles", valueCode: "Doctor" }],
  }),
);
afterEach(() => general$.userProfile.set(undefined));

test("work is listed from today on, latest first", () => {
  const tasks = [
    task("over", { executionPeriod: { start: inDays(-1) } }),
    task("today", { executionPeriod: { start: inDays(0) } }),
    task("undated", { executionPeriod: undefined }),
    task("later"),
  ];
  // "over" lies a day back and "undated" has no start, so both drop out. "today" stands before
  // "later" in the input, so the reversed result proves the sorting.
  expect(upcomingTasks(tasks).map(({ id }) => id)).toEqual(["later", "today"]);
});

test("a facility sees its kinds of work, and opens what they are about", async () => {
  const focus = { reference: "Encounter/e" };
  const { onDetailTaskResource } = await open({
    tasks: [
      task("Blood test", { ...typed("laboratory"), for: { display: "Ngono" }, focus }),
      task("Untyped"),
      task("Send the bill", typed("invoice")),
    ],
  });
  expect(screen.getByText("Dr Mballa")).toBeVisible();
  // A task without a type is still listed, unlike the one typed "invoice".
  expect(screen.getByText(/^Untyped :/)).toBeVisible();
  expect(screen.queryByText(/Send the bill/)).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: /Blood test — Ngono/ }));
  expect(onDetailTaskResource).toHaveBeenCalledWith("Encounter/e");
});

test("starting a consultation completes the work that waited for it", async () => {
  const waiting = task("Receive", { focus: { reference: "Appointment/a" } });
  const actions = await open({ tasks: [task("Other"), waiting], appointments: [APPOINTMENT] });
  await act(async () => fireEvent.press(screen.getByText("Start consultation")));
  expect(actions.onStartConsultation).toHaveBeenCalledWith(APPOINTMENT, undefined);
  // The task is found through its focus, which names the id of `APPOINTMENT`. It is handed over as
  // a whole copy with just the status changed.
  expect(actions.onCloseTask).toHaveBeenCalledWith({ ...waiting, status: "completed" });

  fireEvent.press(screen.getByRole("button", { name: "Add" }));
  fireEvent.press(screen.getByRole("menuitem", { name: "Schedule" }));
  expect(actions.onAddSchedule).toHaveBeenCalledTimes(1);
});

test("an insurer opens a task", () => {
  openAt(1400);
  const onDetail = jest.fn();
  const data = [task("Review"), task("Enrol", { status: "completed" })];
  draw(<InsurerDashboard data={data} onDetail={onDetail} />, { tenant: { type: "insurer" } });
  expect(screen.getByText("Requested")).toBeVisible();
  // A completed task stays in the insurer's list and can still be opened.
  fireEvent.press(screen.getByRole("button", { name: /Enrol/ }));
  expect(onDetail).toHaveBeenCalledWith(data[1]);
});
