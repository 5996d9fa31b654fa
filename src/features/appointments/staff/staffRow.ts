/*
 * Derives from an appointment what the staff's table, search and filters go by. The filters use
 * the bucket, the type key, the priority and the ids of those taking part, while `staffRow` makes
 * the texts of a row. These texts are translated at the moment of the call, so rows have to be
 * made again after a change of language.
 */
import type { Appointment, Patient } from "fhir/r4";
import { patientOf } from "#/components/appointments/calendarEntry";
import { appointmentDisplayStatus, appointmentTypeText } from "#/fhir/appointments";
import { dayKey } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { getReferenceId } from "#/fhir/references";
import { i18n } from "#/i18n/i18n";
import { startText, UNKNOWN } from "../appointmentRow";

/**
 * No status stands in two buckets, so the order of the names doesn't matter.
 */
const BUCKETS: Readonly<Record<string, readonly string[]>> = {
  proposed: ["proposed"],
  pending: ["pending", "waitlist"],
  upcoming: ["booked", "arrived", "checked-in"],
  cancelled: ["cancelled", "noshow", "entered-in-error"],
  fulfilled: ["fulfilled"],
};

/** Under which the staff find an appointment. One without a known status belongs to none, unless it is today's. */
export function staffBucketOf({ status, start }: Appointment) {
  // A known status decides before the date does: a fulfilled appointment of today stays under
  // "fulfilled". Only one whose status is in no bucket falls back on its start.
  const bucket = Object.keys(BUCKETS).find((name) => BUCKETS[name].includes(status));
  return bucket ?? (start && dayKey(start) === dayKey() ? "upcoming" : undefined);
}

/** "Follow Up" is "FOLLOWUP". */
export const typeKeyOf = ({ appointmentType }: Appointment) =>
  codeableConceptDisplay(appointmentType).replace(/\s/g, "").toUpperCase();

/**
 * Exactly 1 is urgent; a missing priority, 0 or 2 is not. Both texts are also the keys of the
 * priority filter's options, so they must change together.
 */
export const priorityOf = ({ priority }: Appointment) => (priority === 1 ? "urgent" : "not urgent");

/** Whether one of these roles takes part. */
export const involves = ({ participant }: Appointment, ids: ReadonlySet<string>) =>
  participant.some(({ actor }) => ids.has(getReferenceId(actor) ?? ""));

/**
 * Gives an empty text when no participant refers to a patient, which the patient filter takes as a
 * reason to keep the row.
 */
export const patientIdOf = ({ participant }: Appointment) =>
  getReferenceId(participant.find(({ actor }) => actor?.reference?.startsWith("Patient/"))?.actor) ?? "";

/** What the table and a search read of an appointment. */
export function staffRow(appointment: Appointment, patients: Readonly<Record<string, Patient>>) {
  // The loaded record comes first; what the appointment itself tells of its patient is used only
  // where that record is absent.
  const patient = patients[patientIdOf(appointment)] ?? patientOf(appointment);
  return {
    patient: FhirHumanName.fullName(patient?.name) || UNKNOWN,
    date: startText(appointment.start),
    complaint: codeableConceptDisplay(appointment.reasonCode?.[0]) || UNKNOWN,
    status: i18n.t(appointmentDisplayStatus(appointment.status).label),
    type: appointmentTypeText(appointment.appointmentType, i18n.t),
  };
}
