/*
 * Checks what the appointment rules allow for a given status, the answers of doctor and patient,
 * and who booked. Each case builds a small appointment with the helper below and asks one rule
 * about it.
 */
import type { Appointment } from "fhir/r4";
import {
  appointmentDisplayStatus,
  canConfirmAppointment,
  isCancellable,
  isConfirmable,
  showsSecondAction,
} from "./appointments";

type Status = Appointment["status"];
type Answer = Appointment["participant"][number]["status"];

const ROLE = "PractitionerRole/r1";

/**
 * An answer that isn't given leaves that participant out altogether, which is different from one
 * who still needs to act. The doctor takes part under ROLE, the reference that the doctor's rule
 * is asked about.
 */
function appointment(status: Status, answers: { doctor?: Answer; patient?: Answer }, bookedBy?: string) {
  const { doctor, patient } = answers;
  return {
    resourceType: "Appointment",
    status,
    participant: [
      ...(doctor ? [{ actor: { reference: ROLE }, status: doctor }] : []),
      ...(patient ? [{ actor: { reference: "Patient/p1" }, status: patient }] : []),
    ],
    extension: bookedBy ? [{ url: "booked-by", extension: [{ url: "by", valueCode: bookedBy }] }] : undefined,
  } satisfies Appointment;
}

// "toString" is a name that plain objects inherit; like a missing status it has to fall back to
// draft.
test.each([
  ["waitlist", "pending", "warning"],
  ["checked-in", "confirmed", "secondary"],
  ["noshow", "cancelled", "error"],
  ["toString", "draft", "disabled"],
  [undefined, "draft", "disabled"],
])("an appointment that is %s reads %s", (status, label, color) => {
  expect(appointmentDisplayStatus(status)).toEqual({ label, color });
});

test("a patient cancels what is not over and confirms only what waits for the patient", () => {
  expect(
    (["noshow", "booked", "cancelled", "fulfilled"] as const).map((s) => isCancellable(appointment(s, {}))),
  ).toEqual([true, true, false, false]);
  // The same booked status can no longer be cancelled once the start lies in the past.
  expect(isCancellable({ ...appointment("booked", {}), start: "2013-05-02T09:00:00Z" })).toBe(false);
  expect(isConfirmable(appointment("pending", { patient: "needs-action" }))).toBe(true);
  // Somebody still has to answer here, but it is the doctor, so the patient has nothing to
  // confirm.
  expect(isConfirmable(appointment("pending", { patient: "accepted", doctor: "needs-action" }))).toBe(false);
  expect(isConfirmable(appointment("proposed", { patient: "needs-action" }))).toBe(false);
});

// The last two rows differ in nothing but who booked: the patient's open answer holds the doctor
// back after the patient's own booking, but not after one by staff.
test.each<[string, boolean, Appointment]>([
  ["that waits for the doctor", true, appointment("proposed", { doctor: "needs-action" })],
  ["that is booked already", false, appointment("booked", { doctor: "needs-action" })],
  ["of somebody else", false, appointment("pending", { patient: "accepted" })],
  ["only requested, accepted by the doctor", false, appointment("waitlist", { doctor: "accepted" })],
  [
    "that both accepted",
    true,
    appointment("pending", { doctor: "accepted", patient: "accepted" }, "patient"),
  ],
  [
    "that the patient booked and has not accepted anew",
    false,
    appointment("pending", { doctor: "accepted", patient: "needs-action" }, "patient"),
  ],
  [
    "that staff booked and the patient has not accepted",
    true,
    appointment("pending", { doctor: "accepted", patient: "needs-action" }, "staff"),
  ],
])("an appointment %s can be confirmed by the doctor: %s", (_, expected, record) => {
  expect(canConfirmAppointment(record, ROLE, true)).toBe(expected);
  // Each record is asked about again with the last argument off, which rules out confirming even
  // where the row expects true.
  expect(canConfirmAppointment(record, ROLE, false)).toBe(false);
});

test("an appointment under way offers a second action only where a consultation can start", () => {
  // A first argument of true takes the second action away, and a second one of true brings it
  // back.
  expect([
    showsSecondAction(false, false),
    showsSecondAction(true, false),
    showsSecondAction(true, true),
  ]).toEqual([true, false, true]);
});
