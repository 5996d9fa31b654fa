/*
 * Checks how free times are cut, generated and merged with appointments. splitSlot takes its step
 * from the shared fhirContext, so a test sets the duration there before the call and the hook puts
 * 30 back afterwards.
 */
import type { Appointment, Slot } from "fhir/r4";
import { fhirContext } from "./context";
import { generateTimeSlots, mergeAppointmentAndSlot } from "./freeTimeSlots";
import { splitSlot } from "./slots";

const slot = (start?: string, end?: string) =>
  ({ resourceType: "Slot", id: "s", schedule: {}, status: "free", start, end }) as Slot;
const at = (time: string) => `2024-05-01T${time}:00.000Z`;
const times = (slots: readonly { start?: string; end?: string }[]) =>
  slots.map(({ start, end }) => `${start?.slice(0, 16)} ${end?.slice(0, 16)}`);

afterEach(() => {
  fhirContext.slotDuration = 30;
});

// Until 10:10 the last piece is 10 minutes long. A duration of -5 falls back to 30, and an end
// equal to the start gives no piece.
test.each([
  [30, "10:10", ["09:00-09:30", "09:30-10:00", "10:00-10:10"]],
  [30, "10:00", ["09:00-09:30", "09:30-10:00"]],
  [60, "10:00", ["09:00-10:00"]],
  [-5, "09:30", ["09:00-09:30"]],
  [30, "09:00", []],
])("cuts a free time into pieces of %d minutes until %s", (minutes, end, pieces) => {
  fhirContext.slotDuration = minutes;
  const cut = splitSlot(slot(at("09:00"), at(end)));
  expect(cut.map((piece) => `${piece.start?.slice(11, 16)}-${piece.end?.slice(11, 16)}`)).toEqual(pieces);
  expect(cut.every((piece) => piece.id === "s")).toBe(true);
});

test("refuses to cut a slot without an end", () => {
  expect(() => splitSlot(slot(at("09:00")))).toThrow("Le Slot doit avoir un start et un end");
});

// Unlike a cut slot, the last time may run past the end: 09:00 to 09:20 by 15 ends at 09:30, and
// 23:50 runs into the next day.
test.each([
  ["08:00", "09:00", 30, ["2024-05-01T08:00 2024-05-01T08:30", "2024-05-01T08:30 2024-05-01T09:00"]],
  ["09:00", "09:20", 15, ["2024-05-01T09:00 2024-05-01T09:15", "2024-05-01T09:15 2024-05-01T09:30"]],
  ["23:50", "23:59", 15, ["2024-05-01T23:50 2024-05-02T00:05"]],
  ["10:00", "10:00", 15, []],
  ["08:00", "09:00", 0, []],
])("offers free times from %s to %s every %d minutes", (from, to, step, expected) => {
  expect(times(generateTimeSlots(from, to, step, "2024-05-01"))).toEqual(expected);
});

test("an appointment hides the free slot of the same instants, however they are written", () => {
  const appointment = {
    resourceType: "Appointment",
    start: "2024-05-01T10:00:00+01:00",
    end: "2024-05-01T10:30:00+01:00",
  } as Appointment;
  // 10:00+01:00 is 09:00Z, so this slot has both instants of the appointment and goes. The longer
  // one shares only the start and stays.
  const taken = slot(at("09:00"), at("09:30"));
  const longer = slot(at("09:00"), at("10:00"));
  const next = slot(at("09:30"), at("10:00"));
  expect(mergeAppointmentAndSlot([appointment], [taken, longer, next])).toEqual([next, appointment, longer]);
});
