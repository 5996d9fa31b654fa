/*
 * Tests the booking dialog with a fake client that answers searches by resource type. Times are
 * counted from one `start`, tomorrow at nine, so they lie ahead whenever the tests run.
 * `openBooking` draws the dialog and returns the search mock, `complete` fills in what is required
 * and saves, and `time` describes the button of a time. Toasts are mocked before each test, so
 * that their texts can be checked.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import dayjs from "dayjs";
import Toast from "react-native-toast-message";
import type { FreeSlot } from "#/components/appointments/slotSelection";
import { general$ } from "#/core/stores";
import { dayKey, timeKey } from "#/fhir/dates";
import { draw } from "#/testing/draw";
import { PatientAppointmentBooking } from "./PatientAppointmentBooking";

const start = dayjs().startOf("day").add(1, "day").hour(9);
/**
 * Free from 9:00 to 10:30. The tests expect it to be offered in pieces of half an hour: 9:00, 9:30
 * and 10:00.
 */
const SLOT: FreeSlot = {
  resourceType: "Slot",
  id: "slot-1",
  status: "free",
  start: start.toISOString(),
  end: start.add(90, "minute").toISOString(),
  schedule: { reference: "Schedule/1" },
};
/**
 * The piece picked before the dialog opens, 9:00 to 9:30. It keeps the id of the whole slot, which
 * is what the request refers to.
 */
const CHOICE = {
  role: "role-1",
  date: dayKey(start),
  slot: { ...SLOT, end: start.add(30, "minute").toISOString() },
  organizationName: "Bellerive (Cardiology)",
};
const patient = (id: string, family: string) => ({ resourceType: "Patient", id, name: [{ family }] });
/**
 * Has no `end`: what counts against a free piece is where an appointment starts.
 */
const appointment = (minutes: number, status: string) => ({
  resourceType: "Appointment",
  status,
  start: start.add(minutes, "minute").toISOString(),
});

/**
 * Two records, so that the dialog can't choose the patient by itself.
 */
const FAMILY = [patient("me", "Ngono"), patient("mother", "Essomba")];

/**
 * The booked appointment at 60 minutes takes the 10:00 piece. The cancelled one at 30 takes
 * nothing, and the one at 15 starts inside the first piece but not at its start, so 9:00 and 9:30
 * remain. The second slot, five hours later, is busy and must not be offered.
 */
function openBooking(onSave: jest.Mock, onDetail = jest.fn(), setShow = jest.fn(), records = FAMILY) {
  const found: Record<string, object[]> = {
    Schedule: [{ resourceType: "Schedule", id: "1" }],
    Slot: [SLOT, { ...SLOT, status: "busy", start: start.add(5, "hour").toISOString() }],
    Appointment: [appointment(60, "booked"), appointment(30, "cancelled"), appointment(15, "booked")],
  };
  const searchResources = jest.fn(async (type: string) => found[type]);
  draw(<PatientAppointmentBooking {...CHOICE} show setShow={setShow} onSave={onSave} onDetail={onDetail} />, {
    get: jest.fn().mockResolvedValue({ data: records }),
    searchResources: searchResources as never,
    readResource: jest.fn(async () => ({ resourceType: "PractitionerRole", id: "role-1" })) as never,
  });
  return { searchResources };
}

/**
 * Date and time already come from `CHOICE`, so patient and type are all that is missing.
 */
async function complete() {
  fireEvent.press(await screen.findByRole("combobox", { name: "Patient" }));
  fireEvent.press(await screen.findByText(/Ngono/i));
  fireEvent.press(screen.getByRole("combobox", { name: "Type" }));
  fireEvent.press(screen.getByText("Check Up"));
  const save = screen.getByRole("button", { name: "Save" });
  // The form is validated asynchronously, so the button becomes enabled a little after the last
  // entry.
  await waitFor(() => expect(save).toBeEnabled());
  await act(async () => fireEvent.press(save));
}

beforeEach(() => jest.spyOn(Toast, "show").mockImplementation());

/**
 * The label is made with `timeKey` from the same `start`, so the tests don't depend on the time
 * zone: `time(30)` is the button for 9:30.
 */
const time = (minutes: number) => ({ name: timeKey(start.add(minutes, "minute")) });

it("offers the free pieces whose start nobody has booked", async () => {
  openBooking(jest.fn());
  expect(await screen.findByRole("button", time(0))).toBeOnTheScreen();
  expect(screen.getByRole("button", time(30))).toBeOnTheScreen();
  expect(screen.queryByRole("button", time(60))).not.toBeOnTheScreen();
  // 300 minutes are the five hours after which the busy slot starts.
  expect(screen.queryByRole("button", time(300))).not.toBeOnTheScreen();
});

// Picking 9:30 replaces the 9:00 from `CHOICE`: the request runs from 30 to 60 minutes after
// `start`, still with a reference to slot-1. The doctor's role has yet to answer, while the
// patient who books has accepted.
it("asks for the picked time, and leads to the stored appointment", async () => {
  const stored = { resourceType: "Appointment", id: "new" };
  const onSave = jest.fn().mockResolvedValue(stored);
  const [onDetail, setShow] = [jest.fn(), jest.fn()];
  openBooking(onSave, onDetail, setShow);
  fireEvent.press(await screen.findByRole("button", time(30)));
  await complete();

  expect(onSave).toHaveBeenCalledWith({
    resourceType: "Appointment",
    status: "pending",
    start: start.add(30, "minute").toISOString(),
    end: start.add(60, "minute").toISOString(),
    slot: [{ reference: "Slot/slot-1" }],
    appointmentType: { coding: [{ display: "Check Up" }], text: "Check Up" },
    reasonCode: [],
    participant: [
      { actor: { reference: "PractitionerRole/role-1" }, status: "needs-action" },
      { actor: { reference: "Patient/me" }, status: "accepted" },
    ],
  });
  expect(setShow).toHaveBeenCalledWith(false);
  expect(onDetail).toHaveBeenCalledWith(stored);
});

// A known code has its own text. An unknown code and no reply at all share the general one.
it.each([
  [{ errorCode: "slot_taken" }, "This slot is no longer available."],
  [{ errorCode: "never_heard_of" }, "Unable to book the appointment. Please try again."],
  [undefined, "Unable to book the appointment. Please try again."],
])("stays open after %p, says why and reads the free times again", async (reply, text1) => {
  const setShow = jest.fn();
  const { searchResources } = openBooking(jest.fn().mockResolvedValue(reply), jest.fn(), setShow);
  await complete();
  expect(Toast.show).toHaveBeenCalledWith({ type: "error", text1 });
  expect(setShow).not.toHaveBeenCalled();
  // Slots are searched once for the opening and once more after the refusal.
  await waitFor(() => expect(searchResources.mock.calls.filter(([type]) => type === "Slot")).toHaveLength(2));
});

it("doesn't offer a dependent whose record is closed", async () => {
  // The dependents are stored as a JSON string in an extension of the user's profile. The client
  // still returns the mother's record, so it is the pending access that keeps her off the list.
  const valueString = JSON.stringify({ patientId: "mother", accessStatus: "pending" });
  general$.userProfile.set({ id: "u", extension: [{ url: "patient-dependents", valueString }] } as never);
  openBooking(jest.fn());
  fireEvent.press(await screen.findByRole("combobox", { name: "Patient" }));
  // Waiting for the open record first shows that the list has loaded. Otherwise the other name
  // could be missing just because nothing is there yet.
  expect(await screen.findByText(/Ngono/i)).toBeOnTheScreen();
  expect(screen.queryByText(/Essomba/i)).not.toBeOnTheScreen();
});

// With nothing but the message about missing slots, the patient would give up on a doctor who may
// have time. So a failed search has to offer another try instead.
it("doesn't take a failed reading for a doctor without time", async () => {
  const searchResources = jest.fn().mockRejectedValue(new Error("offline"));
  draw(
    <PatientAppointmentBooking
      {...CHOICE}
      show
      setShow={jest.fn()}
      onSave={jest.fn()}
      onDetail={jest.fn()}
    />,
    {
      get: jest.fn().mockResolvedValue({ data: [patient("me", "Ngono")] }),
      searchResources,
    },
  );
  const retry = await screen.findByRole("button", { name: "Retry" });
  expect(screen.queryByText("No available slot")).toBeNull();
  // Forgets the searches made at the opening, so that only those caused by the press count.
  searchResources.mockClear();
  await act(async () => fireEvent.press(retry));
  expect(searchResources).toHaveBeenCalled();
});

// Only the type is picked here. `onSave` gives nothing back, which the dialog treats as a failure,
// but its request has been recorded by then and can be checked.
test("who has a single record books for it without choosing", async () => {
  const onSave = jest.fn();
  openBooking(onSave, undefined, undefined, [patient("me", "Ngono")]);
  expect(await screen.findByText(/Ngono/i)).toBeTruthy();
  fireEvent.press(screen.getByRole("combobox", { name: "Type" }));
  fireEvent.press(screen.getByText("Check Up"));
  const save = screen.getByRole("button", { name: "Save" });
  await waitFor(() => expect(save).toBeEnabled());
  await act(async () => fireEvent.press(save));
  expect(onSave.mock.calls[0][0].participant).toContainEqual({
    actor: { reference: "Patient/me" },
    status: "accepted",
  });
});
