import type { Appointment, CodeableConcept } from "fhir/r4";
import type { TFunction } from "i18next";
import { hasEnded } from "./dates";
import { codeableConceptDisplay, type OptionsMap } from "./display";
import { getExtension } from "./extensions";
import { ownEntry } from "./ownEntry";
import { parseReference } from "./references";

type Status = Appointment["status"];

const DRAFT = { label: "draft", color: "disabled" } as const;
const PENDING = { label: "pending", color: "warning" } as const;
const CONFIRMED = { label: "confirmed", color: "secondary" } as const;
const CANCELLED = { label: "cancelled", color: "error" } as const;

const DISPLAY = {
  proposed: { label: "request", color: "primary" },
  pending: PENDING,
  waitlist: PENDING,
  booked: CONFIRMED,
  arrived: CONFIRMED,
  "checked-in": CONFIRMED,
  fulfilled: { label: "fulfilled", color: "disabled" },
  cancelled: CANCELLED,
  noshow: CANCELLED,
  "entered-in-error": DRAFT,
} as const satisfies Record<Status, { label: string; color: string }>;

/** The text key and theme colour under which every screen shows an appointment's status. */
export const appointmentDisplayStatus = (status?: string) =>
  Object.hasOwn(DISPLAY, status ?? "") ? DISPLAY[status as Status] : DRAFT;

const isAsked = ({ status }: Appointment["participant"][number]) => status === "needs-action";
const isPatient = ({ actor }: Appointment["participant"][number]) => parseReference(actor)[0] === "Patient";

// What a patient may do

/** Many an appointment that took place was never closed. */
const isOver = ({ start, end }: Appointment) => hasEnded({ end: end ?? start });

export const isCancellable = (appointment: Appointment) =>
  !["cancelled", "fulfilled", "entered-in-error"].includes(appointment.status) && !isOver(appointment);

export const isConfirmable = (appointment: Appointment) =>
  appointment.status === "pending" &&
  !isOver(appointment) &&
  appointment.participant.some((one) => isPatient(one) && isAsked(one));

export const isRescheduleable = (appointment: Appointment) =>
  appointment.status === "pending" && !isOver(appointment);

// What staff may do

const bookedByPatient = (appointment: Appointment) =>
  getExtension(appointment, "booked-by", "by")?.valueCode === "patient";

/**
 * A doctor confirms what waits for the doctor's own answer. What the doctor's side has accepted already can
 * be confirmed once the patient has accepted it too, or where it wasn't the patient who booked.
 */
export function canConfirmAppointment(
  appointment: Appointment | undefined,
  roleReference: string | undefined,
  isDoctor: boolean,
): boolean {
  if (!appointment || !isDoctor || !roleReference) return false;
  const { status, participant } = appointment;
  if (!["pending", "proposed", "waitlist"].includes(status)) return false;
  const own = participant.find(({ actor }) => actor?.reference === roleReference);
  if (!own) return false;
  if (isAsked(own)) return true;
  if (own.status !== "accepted" || status !== "pending") return false;
  return (
    participant.some((one) => isPatient(one) && one.status === "accepted") || !bookedByPatient(appointment)
  );
}

/** An appointment under way has a second button only where a consultation can be started from it. */
export const showsSecondAction = (isUnderWay: boolean, canStart: boolean) => !isUnderWay || canStart;

/** Keyed by what the booking forms store as the appointment's type. */
export const appointmentTypeOptions = (t: TFunction): OptionsMap => ({
  "Check Up": t("ui.appointment_booking.types.check_up"),
  Emergency: t("ui.appointment_booking.types.emergency"),
  "Follow Up": t("ui.appointment_booking.types.follow_up"),
  Routine: t("ui.appointment_booking.types.routine"),
});

/** What the booking forms stored, in the interface language. */
export function appointmentTypeText(type: CodeableConcept | undefined, t: TFunction): string {
  const text = codeableConceptDisplay(type);
  return ownEntry(appointmentTypeOptions(t), text) ?? text;
}

export const getAppointmentsStarts = (appointments: readonly Appointment[] = []) =>
  appointments.map((appointment) => appointment.start);
