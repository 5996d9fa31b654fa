import dayjs from "dayjs";
import type { Appointment, Extension } from "fhir/r4";
import { dayKey } from "#/fhir/dates";
import { type CalendarEntry, isSlot } from "./calendarEntry";
import { instantsOn, type TimeSlot } from "./timeSlot";

type Participant = Appointment["participant"][number];
type Side = "Patient" | "PractitionerRole";

const isOf = ({ actor }: Participant, side: Side) => actor?.reference?.startsWith(`${side}/`) ?? false;

/** Accepted by the patient, with the other answers as they are. */
export const confirmed = (appointment: Appointment): Appointment => ({
  ...appointment,
  status: "booked",
  participant: appointment.participant.map((one) =>
    isOf(one, "Patient") ? { ...one, status: "accepted" } : one,
  ),
});

const OPEN: ReadonlySet<string> = new Set(["pending", "proposed", "waitlist"]);

/** Agreed to by the facility. */
export const booked = (appointment: Appointment): Appointment =>
  OPEN.has(appointment.status) ? { ...appointment, status: "booked" } : appointment;

export interface NewTime {
  /** "YYYY-MM-DD" */
  date: string;
  slot: TimeSlot;
}

/** Whoever moves an appointment agrees to its new time; everybody else is asked anew. */
export const moved = (appointment: Appointment, { date, slot }: NewTime, movedBy: Side): Appointment => ({
  ...appointment,
  ...instantsOn(date, slot),
  status: "pending",
  participant: appointment.participant.map((one) => ({
    ...one,
    status: isOf(one, movedBy) ? "accepted" : "needs-action",
  })),
});

/** Too late for the notice, in hours, that the facility asks for. */
export const isLateCancellation = (entry: CalendarEntry, notice: number) =>
  !isSlot(entry) && Boolean(entry.start) && dayjs(entry.start).diff(dayjs(), "hour", true) < notice;

const CANCELLED_ON = "cancelation-date";

function cancelledToday(extensions: Extension[] = []) {
  const today = { valueString: dayKey() };
  return extensions.some(({ url }) => url === CANCELLED_ON)
    ? extensions.map((one) => (one.url === CANCELLED_ON ? { ...one, ...today } : one))
    : [...extensions, { url: CANCELLED_ON, ...today }];
}

/** An appointment is cancelled for good, a free time only where it stands in its schedule. */
export function cancelled(entry: CalendarEntry, reason: string, isLate: boolean): CalendarEntry {
  const { extension = [] } = entry;
  if (isSlot(entry)) {
    return { ...entry, extension: [...extension, { url: "exceptions", valueDateTime: entry.start }] };
  }
  const late = isLate ? [{ url: "late-cancellation", valueBoolean: true }] : [];
  return {
    ...entry,
    status: "cancelled",
    extension: [...cancelledToday(extension), ...late],
    cancelationReason: { text: reason, coding: [{ display: reason }] },
  };
}
