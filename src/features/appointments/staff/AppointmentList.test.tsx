/*
 * Draws the staff view with three appointments of two doctors and checks the list, the day grid
 * and the small layout through what a user can press and read. The server reads are replaced by
 * fixed roles and empty results, and patients are passed in directly. The last two tests call the
 * bucket, range and row helpers without drawing anything.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { Appointment } from "fhir/r4";
import type { FreeSlot } from "#/components/appointments/slotSelection";
import { general$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { AppointmentList } from "./AppointmentList";
import { staffBucketOf, staffRow } from "./staffRow";
import { isWithin } from "./useAppointmentFilters";

/**
 * Tomorrow at noon lies ahead whatever time the tests run, so the appointments are never past.
 */
const noon = dayjs().startOf("day").add(1, "day").hour(12);
const person = (id: string, family: string) => ({
  reference: `Practitioner/${id}`,
  resource: { resourceType: "Practitioner", id, name: [{ prefix: ["Dr"], family }] },
});
const ROLES = [
  { resourceType: "PractitionerRole", id: "kamga", practitioner: person("k", "Kamga") },
  { resourceType: "PractitionerRole", id: "enow", practitioner: person("e", "Enow") },
];
/**
 * The patient reference is built from the appointment's own id, so `ngono` belongs to
 * `Patient/ngono`. The patients below use lower-case family names as ids to match.
 */
const appointment = (id: string, role: string, changes: Partial<Appointment> = {}): Appointment => ({
  resourceType: "Appointment",
  id,
  status: "booked",
  start: noon.toISOString(),
  end: noon.add(30, "minute").toISOString(),
  participant: [
    { actor: { reference: `PractitionerRole/${role}` }, status: "accepted" },
    { actor: { reference: `Patient/${id}` }, status: "accepted" },
  ],
  ...changes,
});
const DATA = [
  appointment("ngono", "kamga"),
  appointment("bella", "enow", { status: "proposed", appointmentType: { text: "Consultation" } }),
  appointment("mbida", "enow", { status: "cancelled" }),
];
const PATIENTS = ["Ngono", "Bella", "Mbida"].map((family) => ({
  resourceType: "Patient" as const,
  id: family.toLowerCase(),
  name: [{ family }],
}));
const NO_SLOTS: FreeSlot[] = [];

/**
 * The width has to be set before drawing, because it decides which layout is mounted.
 */
async function open(width: number) {
  openAt(width);
  const actions = {
    onAdd: jest.fn(),
    onDetail: jest.fn(),
    onStartConsultation: jest.fn(),
    onCancelCalendarItem: jest.fn(),
    onRescheduleAppointment: jest.fn(),
    onConfirmAppointment: jest.fn(),
  };
  draw(<AppointmentList {...actions} data={DATA} slots={NO_SLOTS} patients={PATIENTS} />, {
    tenant: { type: "ehr" },
    get: async () => ROLES as never,
    searchResources: (async (type: string) => (type === "PractitionerRole" ? ROLES : [])) as never,
  });
  // An empty async `act` lets the mocked reads resolve and their state updates land before a test
  // looks at the screen.
  await act(async () => {});
  return actions;
}

// A profile without a doctor's role makes the user reception staff, for whom the doctor filter is
// shown.
beforeEach(() => general$.userProfile.set({ id: "reception" } as never));
afterEach(() => general$.userProfile.set(undefined));

test("the list finds people and leaves out types that nobody can choose", async () => {
  const { onDetail } = await open(1400);
  fireEvent.press(screen.getByRole("tab", { name: "List" }));
  expect(screen.getByText(/Ngono/i)).toBeVisible();
  expect(screen.getByText("Cancelled")).toBeVisible();
  // Bella's appointment is in the data but has the type "Consultation", which the other two lack.
  expect(screen.queryByText(/Bella/i)).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: /Ngono/i }));
  expect(onDetail).toHaveBeenCalledWith(DATA[0]);
});

test("the day shows the chosen doctors, and a press on it books that half hour", async () => {
  const { onAdd } = await open(1400);
  // The appointments are tomorrow, so the day grid must go one day on. Several buttons may be
  // called "Next", and the grid's comes last.
  await act(async () => fireEvent.press(screen.getAllByRole("button", { name: "Next" }).at(-1) as never));
  expect(screen.getAllByText(/Start consultation/)).toHaveLength(1);
  // The doctors start out selected, so this press takes Kamga away. What remains is Enow's
  // proposed and cancelled appointments, neither of which offers a start.
  fireEvent.press(screen.getByRole("checkbox", { name: /Kamga/i }));
  expect(screen.queryByText(/Start consultation/)).toBeNull();
  // The label is in 12-hour form, while the callback gets 24-hour times: 7:30 PM becomes 19:30 to
  // 20:00.
  fireEvent.press(screen.getByRole("button", { name: "Book: 7:30 PM" }));
  expect(onAdd).toHaveBeenCalledWith({
    slot: { start: "19:30", end: "20:00" },
    date: noon.format("YYYY-MM-DD"),
  });
});

test("on a phone a single press starts a booking", async () => {
  const { onAdd } = await open(390);
  fireEvent.press(screen.getByRole("button", { name: "Add" }));
  expect(onAdd).toHaveBeenCalledWith();
});

test.each([
  ["entered-in-error", 1, "cancelled"],
  ["noshow", 1, "cancelled"],
  ["unheard-of", 1, undefined],
  ["unheard-of", 0, "upcoming"],
])("%s in %i days is listed under %s", (status, days, bucket) => {
  // The cast lets statuses through that the FHIR type doesn't know. Such a status has no bucket
  // for tomorrow but counts as upcoming for today.
  const start = dayjs().add(days, "day").toISOString();
  expect(staffBucketOf(appointment("a", "b", { status: status as "booked", start }))).toBe(bucket);
});

test("an open end of a range keeps nothing out", () => {
  const day = noon.format("YYYY-MM-DD");
  const before = noon.subtract(1, "day").format("YYYY-MM-DD");
  // Both bounds include their whole day: an end on the appointment's own day still admits noon,
  // while an end one day earlier shuts it out.
  expect(
    [{}, { start: day }, { end: day }, { end: before }].map((range) => isWithin(DATA[0], range)),
  ).toEqual([true, true, true, false]);
  expect(staffRow(DATA[0], {}).patient).toBe("N/A");
});
