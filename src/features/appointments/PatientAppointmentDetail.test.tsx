/*
 * Tests what the detail offers a patient, what it reports back and when it reads free times, and
 * then how `appointmentRow` and `bucketOf` describe and sort an appointment. `appointment` builds
 * one from its status and the patient's answer, and `open` draws it and returns the update mock.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Appointment } from "fhir/r4";
import { draw } from "#/testing/draw";
import { appointmentRow, bucketOf } from "./appointmentRow";
import { PatientAppointmentDetail } from "./PatientAppointmentDetail";

const appointment = (
  status: Appointment["status"],
  answer: Appointment["participant"][0]["status"] = "accepted",
): Appointment => ({
  resourceType: "Appointment",
  id: "a",
  status,
  start: "2031-03-05T10:00:00",
  participant: [{ actor: { reference: "Patient/p" }, status: answer }],
});

async function open(item: Appointment, onUpdate = jest.fn()) {
  draw(<PatientAppointmentDetail appointment={item} onUpdate={onUpdate} />);
  // Lets promises that began with the drawing settle, so that their updates don't fall outside
  // `act`.
  await act(async () => {});
  return onUpdate;
}

// The names are compared in the order on screen, as one string. Confirm appears only while the
// patient's own answer is open, Reschedule only while the appointment is pending, and a cancelled
// one has no buttons, which gives an empty string.
it.each([
  ["pending", "needs-action", "Cancel Reschedule Confirm"],
  ["pending", "accepted", "Cancel Reschedule"],
  ["booked", "accepted", "Cancel"],
  ["noshow", "accepted", "Cancel"],
  ["cancelled", "accepted", ""],
] as const)("offers for a %s one whose patient's answer is %s: %s", async (status, answer, names) => {
  await open(appointment(status, answer));
  const shown = screen.queryAllByRole("button").map((button) => button.props.accessibilityLabel);
  expect(shown.join(" ")).toBe(names);
});

it("cancels by the status alone, and only once it is confirmed", async () => {
  const item = appointment("booked");
  const onUpdate = await open(item);
  fireEvent.press(screen.getByRole("button", { name: "Cancel" }));
  expect(onUpdate).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Confirm" })));
  // The patient's answer stays "accepted": only `status` differs from the appointment passed in.
  expect(onUpdate).toHaveBeenCalledWith({ ...item, status: "cancelled" });
});

// A booked appointment reads nothing, turning pending causes the first reading, and the new start
// the second, which makes two calls.
it("reads the free times once the facility has moved it, and again at its new time", async () => {
  const loadOptions = jest.fn().mockResolvedValue([]);
  const detail = (item: Appointment) => (
    <PatientAppointmentDetail appointment={item} onUpdate={jest.fn()} loadOptions={loadOptions} />
  );
  draw(detail(appointment("booked")));
  await act(async () => {});
  expect(loadOptions).not.toHaveBeenCalled();
  await act(async () => screen.rerender(detail(appointment("pending"))));
  fireEvent.press(screen.getByRole("button", { name: "Reschedule" }));
  expect(screen.getByText("No available slot")).toBeOnTheScreen();
  await act(async () => screen.rerender(detail({ ...appointment("pending"), start: "2031-03-06T10:00:00" })));
  expect(loadOptions).toHaveBeenCalledTimes(2);
});

// The appointment has only a start and a reference to the patient, so all but the date falls back
// to "N/A".
it("says what it doesn't know, and files nothing that was only proposed", () => {
  expect(appointmentRow(appointment("booked"))).toEqual({
    date: "March 5, 2031 - 10:00 AM",
    dependent: "N/A",
    doctor: "N/A",
    specialty: "N/A",
    provider: "N/A",
    department: "N/A",
  });
  // The results stand in the order of the statuses: a missed appointment is filed with the
  // cancelled ones, and the last two belong to no bucket.
  expect(
    ["arrived", "waitlist", "noshow", "proposed", "entered-in-error"].map((status) =>
      bucketOf(appointment(status as never)),
    ),
  ).toEqual(["upcoming", "pending", "cancelled", undefined, undefined]);
});
