/*
 * Checks two actions of the detail view: reporting that the patient stayed away, and starting a
 * consultation. Appointments are made relative to the present, and the client finds one open task
 * about them. The host's callbacks are mocks, and what they receive is what the tests judge.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { Appointment } from "fhir/r4";
import { draw } from "#/testing/draw";
import { AppointmentDetail, type AppointmentDetailProps } from "./AppointmentDetail";

/**
 * Negative minutes put the start in the past.
 */
const appointment = (status: Appointment["status"], minutes: number): Appointment => ({
  resourceType: "Appointment",
  id: "a",
  status,
  start: dayjs().add(minutes, "minute").toISOString(),
  participant: [],
});

async function show(props: AppointmentDetailProps) {
  const task = { resourceType: "Task", id: "t", status: "requested", focus: { reference: "Appointment/a" } };
  draw(<AppointmentDetail {...props} />, {
    tenant: { type: "ehr" },
    searchResources: (async (type: string) => (type === "Task" ? [task] : [])) as never,
  });
  // Lets the search for tasks finish. A test that pressed a button sooner could find no task to
  // close.
  await act(async () => {});
}

test.each([
  ["booked", -1, true],
  ["booked", 1, false],
  ["pending", -1, false],
] as const)("whether the patient stayed away: %s, %i minutes from now", async (status, minutes, isAsked) => {
  const onNoShow = jest.fn();
  await show({ appointment: appointment(status, minutes), onNoShow });
  const button = screen.queryByRole("button", { name: "Patient did not attend" });
  expect(!!button).toBe(isAsked);
  // Where the button is rightly absent, there is nothing to press.
  if (!button) return;
  await act(async () => fireEvent.press(button));
  expect(onNoShow).toHaveBeenCalledWith(expect.objectContaining({ id: "a", status: "noshow" }));
});

// The last column counts closed tasks: one after a start, none when the start is rejected.
test.each([
  ["started", async () => undefined, 1],
  ["not started", () => Promise.reject(new Error("no")), 0],
])("a consultation that is %s closes its task accordingly", async (_, onStartConsultation, closed) => {
  jest.spyOn(console, "warn").mockImplementation();
  const onCloseTask = jest.fn();
  await show({ appointment: appointment("booked", 5), onStartConsultation, onCloseTask });
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Start consultation" })));
  expect(onCloseTask).toHaveBeenCalledTimes(closed);
});
