/*
 * Checks what confirming, moving and cancelling do to an appointment, then the two dialogs that
 * offer this to a user. The first half calls the plain functions with one shared appointment and
 * compares the participants' answers, the times and the extensions that come back. The second half
 * draws a dialog, presses its buttons and looks at what reaches `onSave` and whether `setShow` is
 * called. The shared records are spread into new ones and not changed, so the tests don't depend
 * on their order.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { Appointment } from "fhir/r4";
import Toast from "react-native-toast-message";
import { dayKey, timeKey } from "#/fhir/dates";
import { draw } from "#/testing/draw";
import { AppointmentCancel } from "./AppointmentCancel";
import { AppointmentReschedule } from "./AppointmentReschedule";
import { cancelled, confirmed, isLateCancellation, moved } from "./appointmentChanges";
import type { FreeSlot } from "./slotSelection";

/**
 * Counted from today, so that the time is still to come whenever the tests run; 09:00 is local
 * time.
 */
const start = dayjs().startOf("day").add(3, "day").hour(9);
/**
 * The order of the participants matters: `answers` lists role, service and patient by position.
 * The service has already accepted, which shows whether a change resets an answer or leaves it.
 */
const APPOINTMENT: Appointment = {
  resourceType: "Appointment",
  id: "a",
  status: "pending",
  start: start.toISOString(),
  end: start.add(30, "minute").toISOString(),
  comment: "kept",
  participant: [
    { actor: { reference: "PractitionerRole/r" }, status: "needs-action" },
    { actor: { reference: "HealthcareService/s" }, status: "accepted" },
    { actor: { reference: "Patient/p" }, status: "needs-action" },
  ],
};
/**
 * It has the very times of the appointment, so that picking it gives a new time equal to the old
 * one.
 */
const SLOT: FreeSlot = {
  resourceType: "Slot",
  id: "s",
  status: "free",
  start: APPOINTMENT.start ?? "",
  end: APPOINTMENT.end ?? "",
  schedule: {},
};
const answers = ({ participant }: Appointment) => participant.map(({ status }) => status);
/**
 * Moves the start alone and takes fractions of an hour; a negative number gives a start that has
 * passed.
 */
const hoursAhead = (hours: number) => ({ ...APPOINTMENT, start: dayjs().add(hours, "hour").toISOString() });

// Without an implementation the spy shows nothing, and clearing it keeps the calls of one test
// from counting in the next.
beforeEach(() => jest.spyOn(Toast, "show").mockImplementation().mockClear());

it("confirms for the patient alone", () => {
  expect(answers(confirmed(APPOINTMENT))).toEqual(["needs-action", "accepted", "accepted"]);
});

// The service had accepted, yet goes back to "needs-action" in both rows: an answer to the old
// time says nothing about the new one.
it.each([
  ["Patient", ["needs-action", "needs-action", "accepted"]],
  ["PractitionerRole", ["accepted", "needs-action", "needs-action"]],
] as const)("asks everybody anew but the %s who moves it", (side, expected) => {
  const time = { date: "2025-03-05", slot: { start: "14:00", end: "14:30" } };
  const change = moved(APPOINTMENT, time, side);
  expect(answers(change)).toEqual(expected);
  // Months count from 0 in `Date`, so 2 is March. The picked day and times are read as local time
  // and stored as instants, while other fields such as the comment stay.
  expect(change).toMatchObject({
    status: "pending",
    start: new Date(2025, 2, 5, 14).toISOString(),
    end: new Date(2025, 2, 5, 14, 30).toISOString(),
    comment: "kept",
  });
});

// There is no row for exactly 24: the clock runs on between building the start and measuring it,
// so the result could fall on either side. An hour ago gives about -1, which is below any positive
// notice and so late.
it.each([
  [23.5, true],
  [24.1, false],
  [-1, true],
])("takes a cancellation %p hours ahead for late: %p", (hours, isLate) => {
  expect(isLateCancellation(hoursAhead(hours), 24)).toBe(isLate);
});

it("keeps one date of cancellation, and only takes a free time out of its schedule", () => {
  const before = { ...APPOINTMENT, extension: [{ url: "cancelation-date", valueString: "2020-01-01" }] };
  // The old date is replaced where it stands. `toMatchObject` still compares the length of an
  // array, so a second date beside it would fail here.
  expect(cancelled(before, "ill", false)).toMatchObject({
    status: "cancelled",
    extension: [{ url: "cancelation-date", valueString: dayKey() }],
    cancelationReason: { text: "ill" },
  });
  // The slot stays "free" and the reason goes nowhere; its own start is noted as an exception.
  // `toEqual` makes sure that nothing else is added.
  expect(cancelled(SLOT, "", false)).toEqual({
    ...SLOT,
    extension: [{ url: "exceptions", valueDateTime: SLOT.start }],
  });
});

it("warns of a late cancellation, and stays open while it isn't stored", async () => {
  // The first save fails and the next succeeds, so one dialog shows both outcomes.
  const onSave = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue({});
  const setShow = jest.fn();
  draw(<AppointmentCancel show setShow={setShow} item={hoursAhead(2)} onSave={onSave} />, {
    tenant: { type: "ehr" },
    searchResources: (async () => []) as never,
  });
  expect(screen.getByText(/24 h notice/)).toBeOnTheScreen();
  // The async `act` waits for the promise of `onSave` to settle before anything is expected of the
  // dialog.
  const save = () => act(async () => fireEvent.press(screen.getByRole("button", { name: "Save" })));
  await save();
  expect(setShow).not.toHaveBeenCalled();
  await save();
  expect(setShow).toHaveBeenCalledWith(false);
  // Two hours ahead is less than the 24 of the notice, so the stored appointment carries the mark
  // of a late cancellation.
  expect(onSave.mock.lastCall[0].extension).toContainEqual({ url: "late-cancellation", valueBoolean: true });
});

describe("AppointmentReschedule", () => {
  // Draws the dialog with one free slot and hands back what the tests press or watch. The tenant's
  // type decides whether times can be typed in, as for staff, or are picked from the free ones.
  const open = async (type: "patient" | "ehr", onSave = jest.fn(), slot = SLOT) => {
    // The plain reference "PractitionerRole/r" brings no record along. This participant does, in
    // the form that `rolesOf` looks for.
    const roles = [
      {
        actor: { resource: { resourceType: "PractitionerRole", id: "r" } } as object,
        status: "accepted" as const,
      },
    ];
    const setShow = jest.fn();
    const item = { ...APPOINTMENT, participant: [...APPOINTMENT.participant, ...roles] };
    draw(<AppointmentReschedule show setShow={setShow} appointment={item} slots={[slot]} onSave={onSave} />, {
      tenant: { type },
      searchResources: (async () => []) as never,
    });
    // Lets the work that starts with the first drawing finish before the button is looked up.
    await act(async () => {});
    return { onSave, setShow, save: screen.getByRole("button", { name: "Save" }) };
  };

  it("offers to save once a time is picked, be it the same, and stays open after a refusal", async () => {
    const { onSave, setShow, save } = await open("patient", jest.fn().mockResolvedValue(false));
    expect(save).toBeDisabled();
    // The pressed time is the one the appointment has already. It is the press that counts as a
    // change, not a difference between the times.
    fireEvent.press(screen.getByRole("button", { name: timeKey(start) }));
    await waitFor(() => expect(save).toBeEnabled());
    await act(async () => fireEvent.press(save));
    expect(onSave).toHaveBeenCalledWith(expect.objectContaining({ start: APPOINTMENT.start }));
    // A result of `false` means that the host refused: the dialog neither reports anything nor
    // closes.
    expect(Toast.show).not.toHaveBeenCalled();
    expect(setShow).not.toHaveBeenCalled();
  });

  it("doesn't offer to save on a day without a free time", async () => {
    const { save } = await open("patient");
    fireEvent.press(screen.getByRole("button", { name: timeKey(start) }));
    await waitFor(() => expect(save).toBeEnabled());
    // The only slot lies on the appointment's day, so the next day has none and the time picked
    // before must no longer be saveable.
    await act(async () => fireEvent.press(screen.getByTestId("ui-calendar-nextday")));
    expect(screen.getByText("No available slot")).toBeOnTheScreen();
    expect(save).toBeDisabled();
  });

  it("takes a free time that ends after midnight", async () => {
    // Hour 24 rolls over to the next day, so the slot runs from 23:45 to 00:15. By the clock alone
    // its end comes before its start; `newTimeSchema` lets it pass because it was picked, and the
    // stored end has to keep its later date.
    const late = {
      start: start.hour(23).minute(45).toISOString(),
      end: start.hour(24).minute(15).toISOString(),
    };
    const { onSave, save } = await open("patient", jest.fn(), { ...SLOT, ...late });
    fireEvent.press(screen.getByRole("button", { name: "23:45" }));
    await waitFor(() => expect(save).toBeEnabled());
    await act(async () => fireEvent.press(save));
    expect(onSave).toHaveBeenCalledWith(expect.objectContaining(late));
  });

  it("lets staff enter a time, but none that ends before it starts", async () => {
    const { save } = await open("ehr");
    // Picks the hour and then the minute, 45 each time, since a time counts only once both are
    // there. The label is matched by its beginning, as the time follows it.
    const pick = async (label: RegExp, hour: string) => {
      fireEvent.press(screen.getByRole("button", { name: label }));
      fireEvent.press(within(screen.getByLabelText("Hours")).getByText(hour));
      await act(async () => fireEvent.press(within(screen.getByLabelText("Minutes")).getByText("45")));
    };
    // The end is still the appointment's 09:30, before the new start at 17:45; moving it to 18:45
    // makes the range valid.
    await pick(/^Start time/, "17");
    expect(save).toBeDisabled();
    await pick(/^End time/, "18");
    await waitFor(() => expect(save).toBeEnabled());
  });
});
