/*
 * Checks how a calendar card shows free slots and appointments, which actions it offers, and the
 * helpers behind it for time texts and for finding the practitioner. The fixtures are linked by
 * reference: slot and appointment point to role "r", which points to practitioner "p". Cards are
 * drawn through `show`, which answers their searches from these fixtures. The signed-in profile is
 * global state and is cleared after each test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { Appointment, Practitioner } from "fhir/r4";
import { general$ } from "#/core/stores";
import { dayKey } from "#/fhir/dates";
import { draw } from "#/testing/draw";
import { CalendarItem, type CalendarItemProps } from "./CalendarItem";
import { entryTimeText, practitionerOf } from "./calendarEntry";
import { loadPractitionerDirectory } from "./practitionerDirectory";
import type { FreeSlot, ResolvedRole } from "./slotSelection";

const DOCTOR: Practitioner = { resourceType: "Practitioner", id: "p", name: [{ family: "Ngono" }] };
const ROLE: ResolvedRole = {
  resourceType: "PractitionerRole",
  id: "r",
  practitioner: { reference: "Practitioner/p" },
};

/**
 * Lasts 30 minutes and carries its schedule as an embedded resource, through whose actor the role,
 * and then the doctor's name, can be found.
 */
const slotAt = (start: dayjs.Dayjs, status: FreeSlot["status"] = "free"): FreeSlot => ({
  resourceType: "Slot",
  id: "s",
  status,
  start: start.toISOString(),
  end: start.add(30, "minute").toISOString(),
  schedule: {
    resource: { resourceType: "Schedule", actor: [{ reference: "PractitionerRole/r" }] },
  },
});
/**
 * Nine o'clock local time on the next day: still to come whenever the tests run, and with a known
 * clock time to expect.
 */
const tomorrow = dayjs().startOf("day").add(1, "day").hour(9);
const appointment = (changes: Partial<Appointment> = {}): Appointment => ({
  resourceType: "Appointment",
  id: "a",
  status: "pending",
  start: tomorrow.toISOString(),
  participant: [
    { actor: { reference: "PractitionerRole/r" }, status: "needs-action" },
    { actor: { reference: "Patient/x" }, status: "accepted" },
  ],
  ...changes,
});

async function show(props: CalendarItemProps) {
  draw(<CalendarItem {...props} />, {
    tenant: { type: "ehr" },
    searchResources: (async (type: string) => (type === "Practitioner" ? [DOCTOR] : [ROLE])) as never,
  });
  // An empty `act` lets the pending searches settle, so that the checks see the card after their
  // state updates.
  await act(async () => {});
}

/**
 * The profile's role is the one that takes part in `appointment()`, so the doctor signed in is the
 * doctor of that appointment.
 */
const signInDoctor = () =>
  general$.userProfile.set({
    id: "u",
    extension: [
      { url: "roles", valueCode: "Doctor" },
      { url: "role", valueReference: { reference: "PractitionerRole/r" } },
    ],
  } as never);

afterEach(() => general$.userProfile.set(undefined));

it("names the doctor of a free time and hands over what is needed to book it", async () => {
  const onBook = jest.fn();
  const slot = slotAt(tomorrow);
  await show({ item: slot, onBook });
  expect(await screen.findByText(/Ngono/i)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole("button", { name: "Book" }));
  // The ISO times of the slot are expected as local clock times, with the day given separately and
  // the role taken from the schedule's actor.
  expect(onBook).toHaveBeenCalledWith({
    slot: { ...slot, start: "09:00", end: "09:30" },
    date: dayKey(tomorrow),
    roleId: "r",
  });
});

it("offers a doctor to confirm, and to start the consultation once that is stored", async () => {
  signInDoctor();
  // The first answer, `false`, stands for a failed save, and `undefined` for a stored one. The
  // second press finds "Confirm" only if the failure left it in place, and "Start consultation" is
  // looked for after the success.
  const onConfirm = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(undefined);
  const onStart = jest.fn();
  const item = appointment();
  await show({ item, onConfirm, onStart });
  const confirm = () => act(async () => fireEvent.press(screen.getByRole("button", { name: "Confirm" })));
  await confirm();
  await confirm();
  expect(onConfirm).toHaveBeenCalledWith(item);
  fireEvent.press(screen.getByRole("button", { name: "Start consultation" }));
  expect(onStart).toHaveBeenCalledWith(item, undefined);
});

// `getByRole` throws when a button is missing, so "Book" must still be drawn for a past slot; it
// is the press that must do nothing.
it("only lets a past slot be hidden", async () => {
  const [onHide, onBook] = [jest.fn(), jest.fn()];
  const item = slotAt(dayjs().subtract(1, "day"));
  await show({ item, onHide, onBook });
  fireEvent.press(screen.getByRole("button", { name: "Book" }));
  fireEvent.press(screen.getByRole("button", { name: "Hide" }));
  expect(onBook).not.toHaveBeenCalled();
  expect(onHide).toHaveBeenCalledWith(item);
});

// `list` tells whether the card shows without `seeAllType`, `agenda` whether it shows with it. A
// cancelled appointment appears only with it; a busy or past free slot only without it.
it.each([
  ["a free slot of the past", slotAt(dayjs().subtract(1, "day")), { list: true, agenda: false }],
  ["a busy slot", slotAt(tomorrow, "busy"), { list: true, agenda: false }],
  ["a free slot to come", slotAt(tomorrow), { list: true, agenda: true }],
  ["a cancelled appointment", appointment({ status: "cancelled" }), { list: false, agenda: true }],
  ["a pending appointment", appointment(), { list: true, agenda: true }],
])("shows %s where it belongs", async (_name, item, shown) => {
  await show({ item, id: "card" });
  expect(screen.queryByTestId("card") !== null).toBe(shown.list);
  // The same item is drawn again with just `seeAllType` added, so a difference can come only from
  // that prop.
  await act(async () => screen.rerender(<CalendarItem item={item} id="card" seeAllType />));
  expect(screen.queryByTestId("card") !== null).toBe(shown.agenda);
});

// Marks the edge of the relative wording: 6 days ahead is still counted in days, while 7 days
// ahead or back gives the clock time.
it.each([
  [6, "in 6 days"],
  [7, "9:00 AM"],
  [-7, "9:00 AM"],
])("tells when an appointment %p days away is", (days, text) => {
  // The clock is set to nine, so that adding whole days gives a start at 9:00 AM, whatever the
  // hour of the run.
  jest.useFakeTimers({ now: dayjs().startOf("day").hour(9).toDate() });
  expect(entryTimeText(appointment({ start: dayjs().add(days, "day").toISOString() }))).toBe(text);
  jest.useRealTimers();
});

it("doesn't take a role's doctor for a named practitioner who isn't in the directory", () => {
  const directory = {
    practitioners: new Map([["Practitioner/p", DOCTOR]]),
    roles: new Map([["PractitionerRole/r", ROLE]]),
  };
  expect(practitionerOf(appointment(), directory)).toBe(DOCTOR);
  // The unknown practitioner is put before the role that would lead to `DOCTOR`. Expecting
  // `undefined` makes sure that the role isn't used as a fallback once a practitioner is named.
  const named = appointment({
    participant: [
      { actor: { reference: "Practitioner/other" }, status: "accepted" },
      ...appointment().participant,
    ],
  });
  expect(practitionerOf(named, directory)).toBeUndefined();
});

it("reads the directory once a minute, and again after a failure", async () => {
  // One hour ahead, so that a directory kept from the earlier tests has run out and the first
  // `load` really searches.
  jest.useFakeTimers({ now: Date.now() + 3_600_000 });
  const search = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue([]);
  const load = () => loadPractitionerDirectory(search, jest.fn());
  await expect(load()).rejects.toThrow("offline");
  const second = load();
  await second;
  // Compares the promises themselves: within the minute the same one is handed out, and after
  // 60,000 ms a new one.
  expect(load()).toBe(second);
  jest.advanceTimersByTime(60_000);
  expect(load()).not.toBe(second);
  jest.useRealTimers();
});
