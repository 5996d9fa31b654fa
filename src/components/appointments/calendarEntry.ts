import dayjs from "dayjs";
import type { Appointment, Patient, Practitioner, Slot } from "fhir/r4";
import { fromNow } from "#/components/cards/recordTexts";
import type { Resolved } from "#/components/cards/resolved";
import type { ThemeColorKey } from "#/core/tenant";
import { dayKey, formatDate } from "#/fhir/dates";
import { getExtension } from "#/fhir/extensions";
import { getReferenceId } from "#/fhir/references";
import type { PractitionerDirectory } from "./practitionerDirectory";
import type { FreeSlot, ResolvedRole } from "./slotSelection";
import { type TimeSlot, timeSlotOf } from "./timeSlot";

/** What an agenda lists. */
export type CalendarEntry = Appointment | FreeSlot;

/** A time to book: of a free slot, whose other fields stay, or an empty hour. */
export interface SlotBooking {
  slot: TimeSlot & Partial<Omit<Slot, keyof TimeSlot>>;
  /** "YYYY-MM-DD" */
  date: string;
  /** Id of the role whose time it is. */
  roleId?: string;
}

export const isSlot = (entry: CalendarEntry): entry is FreeSlot => entry.resourceType === "Slot";

export const isPastSlot = ({ start }: FreeSlot) => dayKey(start) < dayKey();

const UNDER_WAY: ReadonlySet<string> = new Set(["booked", "checked-in", "arrived"]);
const CANCELLED: ReadonlySet<string> = new Set(["cancelled", "noshow"]);

export const isAppointmentBeginning = ({ status }: Appointment) => UNDER_WAY.has(status);
export const isAppointmentCancelled = ({ status }: Pick<Appointment, "status">) => CANCELLED.has(status);
export const isAppointmentDone = (appointment: Appointment) =>
  isAppointmentCancelled(appointment) || appointment.status === "fulfilled";

const BUSY: ReadonlySet<string> = new Set(["busy", "busy-unavailable"]);

/** An agenda leaves out times that can't be booked, a plain list the appointments that are over. */
export function isLeftOut(entry: CalendarEntry, isAgenda: boolean) {
  if (!isSlot(entry)) return !isAgenda && (isAppointmentDone(entry) || entry.status === "entered-in-error");
  return isAgenda && (Date.parse(entry.start) < Date.now() || BUSY.has(entry.status));
}

/** The role whose time it is, where the slot's schedule came along. */
export const roleOf = ({ schedule }: FreeSlot) =>
  schedule.resource?.actor?.find(({ reference }) => reference?.startsWith("PractitionerRole/"));

export function slotBooking(slot: FreeSlot): SlotBooking {
  return {
    slot: { ...slot, ...timeSlotOf(slot) },
    date: dayKey(slot.start),
    roleId: getReferenceId(roleOf(slot)),
  };
}

/** The first participant of a type, with the record that came along. */
export function participantOf<T>({ participant }: Appointment, type: string) {
  const found = participant.find(({ actor }) => actor?.reference?.startsWith(`${type}/`));
  return found?.actor as Resolved<T> | undefined;
}

export const patientOf = (appointment: Appointment) =>
  participantOf<Patient>(appointment, "Patient")?.resource;

/** Whose time an entry takes. */
export function practitionerOf(
  entry: CalendarEntry,
  directory?: PractitionerDirectory,
): Practitioner | undefined {
  const ofRole = (reference = "") =>
    directory?.practitioners.get(directory.roles.get(reference)?.practitioner?.reference ?? "");
  if (isSlot(entry)) return ofRole(roleOf(entry)?.reference);

  const practitioner = participantOf<Practitioner>(entry, "Practitioner");
  if (practitioner && directory) return directory.practitioners.get(practitioner.reference ?? "");
  const role = participantOf<ResolvedRole>(entry, "PractitionerRole");
  return role?.resource?.practitioner?.resource ?? ofRole(role?.reference);
}

const NEAR_DAYS = 6;

/** How long until or since an appointment of these days, else the time of day. */
export function entryTimeText(entry: CalendarEntry) {
  if (!entry.start) return "";
  const start = dayjs(entry.start);
  const distance = Math.abs(start.startOf("day").diff(dayjs().startOf("day"), "day"));
  return isSlot(entry) || distance > NEAR_DAYS ? start.format("LT") : fromNow(start);
}

/** "Follow Up" is filed under "followup". */
export const typeCodeOf = ({ appointmentType }: Appointment) =>
  appointmentType?.coding?.[0]?.code?.replace(/\s/g, "").toLowerCase();

const TYPE_COLORS: Partial<Record<string, ThemeColorKey>> = {
  emergency: "error",
  routine: "warning",
  followup: "secondary",
  checkup: "secondary",
};

export const typeColor = (code = "") => TYPE_COLORS[code] ?? "primary";

/** Dialogs of different times have written it in different ways. */
export function cancellationDay(appointment: Appointment) {
  const date = getExtension(appointment, "cancelation-date");
  return formatDate(date?.valueDateTime ?? date?.valueString, "YYYY-MM-DD");
}
