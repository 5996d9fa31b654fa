/*
 * Checks the staff booking form and the appointment that staffBooking makes of its entries. The
 * first tests call staffBooking directly with a doctor, a service or neither. The later ones draw
 * the form with two free slots and work it by role and label, as staff would. The user profile
 * lives in a shared store, so it is cleared after each test.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import dayjs from "dayjs";
import type { PractitionerRole } from "fhir/r4";
import { general$ } from "#/core/stores";
import { dayKey } from "#/fhir/dates";
import { draw } from "#/testing/draw";
import { AppointmentBooking, type AppointmentBookingProps } from "./AppointmentBooking";
import type { FreeSlot } from "./slotSelection";
import { openingEntries, staffBooking } from "./staffBooking";

/**
 * Tomorrow keeps both slots ahead of the present, at whatever hour the tests run.
 */
const tomorrow = dayjs().add(1, "day").startOf("day");
const roleOf = (id: string, family: string) =>
  ({
    resourceType: "PractitionerRole",
    id,
    practitioner: {
      reference: `Practitioner/${id}`,
      resource: { resourceType: "Practitioner", id, name: [{ prefix: ["Dr"], family }] },
    },
  }) as PractitionerRole;
/**
 * The actor ties a time to a role. The slot at 9 belongs to r1 and the one at 11 to the booker's
 * own role, so the times on screen tell whose slots are offered.
 */
const slotOf = (hour: number, actor: string): FreeSlot => ({
  resourceType: "Slot",
  id: `slot-${hour}`,
  status: "free",
  start: tomorrow.hour(hour).toISOString(),
  end: tomorrow.hour(hour).minute(30).toISOString(),
  schedule: { resource: { resourceType: "Schedule", actor: [{ reference: actor }] } },
});
const ENTRIES = { ...openingEntries({ date: "2030-01-08" }), patient: "p", type: "Routine" };

afterEach(() => general$.userProfile.set(undefined));

// The service or role that is booked comes first, then the patient, then a practitioner. With a
// service, or with nothing chosen, that practitioner is the booker's own.
test.each([
  ["the chosen doctor", { role: "r1" }, ["PractitionerRole/r1", "Patient/p", "Practitioner/r1"]],
  ["a service", { service: "HealthcareService/s" }, ["HealthcareService/s", "Patient/p", "Practitioner/own"]],
  ["whoever books", {}, ["PractitionerRole/own", "Patient/p", "Practitioner/own"]],
])("an appointment is with %s", (_, chosen, expected) => {
  const entries = { ...ENTRIES, ...chosen, slot: { start: "09:30", end: "10:00" }, priority: "not_urgent" };
  const booking = staffBooking(entries, undefined, {
    ownRole: { reference: "PractitionerRole/own" },
    doctors: { r1: roleOf("r1", "Kamga"), own: roleOf("own", "Mballa") },
  });
  expect(booking.participant.map(({ actor }) => actor?.reference)).toEqual(expected);
  // Day and time are joined in local time: 2030-01-08 and 09:30 give the expected start, where
  // month 0 is January.
  expect(booking).toMatchObject({ start: new Date(2030, 0, 8, 9, 30).toISOString(), priority: 0 });
  expect(booking.reasonCode).toHaveLength(2);
});

/**
 * What a test passes replaces the defaults, in the props as well as in the surroundings.
 */
function open(props: Partial<AppointmentBookingProps>, surroundings = {}) {
  const given = { setShow: jest.fn(), onSave: jest.fn(), onDetail: jest.fn(), ...props };
  draw(
    <AppointmentBooking
      show
      date={dayKey(tomorrow)}
      roles={[roleOf("r1", "Kamga")]}
      patients={[{ resourceType: "Patient", id: "p", name: [{ family: "Ngono" }] }]}
      slots={[slotOf(9, "PractitionerRole/r1"), slotOf(11, "PractitionerRole/own")]}
      {...given}
    />,
    { tenant: { type: "ehr" }, searchResources: async () => [] as never, ...surroundings },
  );
  return given;
}

/**
 * An option's text may stand on the screen more than once, so the last match is pressed.
 */
async function choose(picker: string, option: RegExp) {
  fireEvent.press(screen.getByRole("combobox", { name: picker }));
  await act(async () => fireEvent.press(screen.getAllByText(option).at(-1) as never));
}

test("the form stays open until the appointment is stored", async () => {
  const stored = { resourceType: "Appointment", id: "new" };
  // The first save is refused and later ones succeed, so one form goes through both outcomes.
  const onSave = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(stored);
  const { setShow, onDetail } = open({ onSave });
  await act(async () => {});
  // Nobody is chosen yet, so the time of r1 must not be offered.
  expect(screen.queryByRole("button", { name: "09:00" })).toBeNull();
  await choose("Doctor", /Kamga/i);
  await choose("Patient", /Ngono/i);
  fireEvent.press(screen.getByRole("button", { name: "09:00" }));
  await choose("Type", /^Follow up$/);
  await choose("Priority", /^Urgent$/);
  const save = screen.getByRole("button", { name: "Save" });
  // The entries are validated asynchronously, so the button is enabled a moment after the last
  // choice.
  await waitFor(() => expect(save).toBeEnabled());

  await act(async () => fireEvent.press(save));
  // The entries survive the refusal, which is why pressing again is enough.
  expect(setShow).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(save));
  expect(onSave).toHaveBeenLastCalledWith(
    expect.objectContaining({ status: "pending", start: tomorrow.hour(9).toISOString(), priority: 1 }),
  );
  expect(setShow).toHaveBeenCalledWith(false);
  expect(onDetail).toHaveBeenCalledWith(stored);
});

test("a doctor whom the facility's list lacks books with themselves", async () => {
  const user = {
    extension: [
      { url: "roles", valueCode: "Doctor" },
      { url: "role", valueReference: { reference: "PractitionerRole/own" } },
    ],
  };
  general$.userProfile.set(user);
  // The list of roles holds r1 alone, so the booker's own role has to come from readResource.
  open({}, { get: async () => ({ user }), readResource: async () => roleOf("own", "Mballa") });
  expect(await screen.findByText(/Mballa/i)).toBeVisible();
  expect(screen.queryByRole("combobox", { name: "Doctor" })).toBeNull();
  expect(await screen.findByRole("button", { name: "11:00" })).toBeVisible();
  // This time belongs to r1, not to the doctor who is booking.
  expect(screen.queryByRole("button", { name: "09:00" })).toBeNull();
});
