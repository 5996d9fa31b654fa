/*
 * Builds the demo patient's appointments, upcoming and past, and the insurance coverage. visits
 * lists the appointments and passes each to appointment, which fills in the usual doctor, place
 * and type. Past ones repeat the days of the encounters in consultations.ts, so a change of day
 * there needs one here too; the check-ups follow by themselves through checkUpDay. coverage stands
 * alone and takes its details from the caller.
 */
import type { Appointment } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { concept } from "../coded";
import { CHECK_UP_COUNT, checkUpDay } from "./consultations";
import { type Owner, role } from "./owner";

interface Visit {
  name: string;
  start: string;
  doctor?: string;
  place?: string;
  type?: "Check Up" | "Emergency" | "Follow Up" | "Routine";
  reason?: string;
  status: Appointment["status"];
  /** Who has agreed to the time so far. */
  agreed?: "doctor" | "patient";
  /**
   * Adds a "booked-by" extension. It doesn't settle who has agreed, which is given separately.
   */
  isBookedByPatient?: boolean;
}

const HALF_AN_HOUR = 30 * 60_000;

/**
 * The end is computed from the start, so start must be a date that Date.parse can read; otherwise
 * toISOString throws. The end is written in UTC, whatever offset the start carries.
 */
export function appointment({ id, subject }: Owner, visit: Visit): ResourceOf<"Appointment"> {
  const { name, start, doctor = "004", place = "Centre médical TALVO", type = "Follow Up" } = visit;
  const { reason, status, agreed, isBookedByPatient } = visit;
  // Without agreed, both parties have accepted. With "doctor", the doctor's answer is "accepted"
  // and the patient's "needs-action", and the other way round.
  const answerOf = (party: "doctor" | "patient") =>
    agreed === undefined || agreed === party ? ("accepted" as const) : ("needs-action" as const);
  return {
    resourceType: "Appointment",
    id: id(name),
    status,
    start,
    end: new Date(Date.parse(start) + HALF_AN_HOUR).toISOString(),
    appointmentType: { coding: [{ display: type }], text: type },
    reasonCode: reason ? [{ coding: [{ display: reason }], text: reason }] : [],
    participant: [
      { actor: role(doctor), status: answerOf("doctor") },
      { actor: subject, status: answerOf("patient") },
    ],
    extension: [
      { url: "organization", valueString: place },
      ...(isBookedByPatient ? [{ url: "booked-by", extension: [{ url: "by", valueCode: "patient" }] }] : []),
    ],
  };
}

export const visits = (owner: Owner): StoredResource[] => {
  // Taken off the object and called alone, so at must not depend on this.
  const { at } = owner.days;
  // Upcoming appointments get their start from nextOpen, while those in the past use at with the
  // exact day.
  const next = (day: number, time: string) => owner.days.nextOpen(day, time);
  // Appointments 001 to 003 match encounters 001 to 003 in day and doctor, and the one marked
  // "noshow" has no encounter. The check-ups are numbered like theirs: index 0 gives
  // "appointment-010" on day -36, beside "encounter-010".
  return [
    appointment(owner, {
      name: "upcoming-1",
      start: next(3, "09:00"),
      reason: "Contrôle après le paludisme",
      status: "booked",
    }),
    appointment(owner, {
      name: "upcoming-2",
      start: next(10, "09:00"),
      reason: "Contrôle de la tension artérielle",
      status: "pending",
      agreed: "doctor",
    }),
    appointment(owner, {
      name: "upcoming-3",
      start: next(17, "10:00"),
      doctor: "015",
      type: "Check Up",
      reason: "Avis d’un cardiologue",
      status: "pending",
      agreed: "patient",
      isBookedByPatient: true,
    }),
    appointment(owner, {
      name: "appointment-001",
      start: at(-6, "09:00"),
      type: "Emergency",
      status: "fulfilled",
    }),
    appointment(owner, {
      name: "appointment-002",
      start: at(-20, "09:00"),
      doctor: "100",
      type: "Check Up",
      status: "fulfilled",
    }),
    appointment(owner, {
      name: "appointment-003",
      start: at(-52, "09:00"),
      doctor: "006",
      type: "Check Up",
      reason: "Dépistage du cancer du col de l’utérus",
      status: "cancelled",
    }),
    appointment(owner, {
      name: "appointment-004",
      start: at(-80, "14:00"),
      doctor: "016",
      place: "Clinique des Sept Collines",
      type: "Routine",
      status: "noshow",
    }),
    ...Array.from({ length: CHECK_UP_COUNT }, (_, index) =>
      appointment(owner, {
        name: `appointment-${String(index + 10).padStart(3, "0")}`,
        start: at(checkUpDay(index), "09:00"),
        reason: "Contrôle de la tension artérielle",
        status: "fulfilled",
      }),
    ),
  ];
};

const POLICY = concept("EHCPOL", "Assurance santé complémentaire");

interface Policy {
  name: string;
  number: string;
  insurer: string;
  /**
   * Start and end of the period, as day offsets from today.
   */
  from: number;
  to: number;
  /**
   * Set by the caller and not worked out from the period, so the two have to be kept consistent.
   */
  isOver?: boolean;
}

/**
 * The patient is both beneficiary and subscriber, and the policy number fills the identifier and
 * the subscriber id alike. Orders for tests and medicines refer to the name "coverage-001", so one
 * coverage of each owner has to carry it.
 */
export const coverage = (
  { id, subject, days }: Owner,
  { name, number, insurer, from, to, isOver }: Policy,
): ResourceOf<"Coverage"> => ({
  resourceType: "Coverage",
  id: id(name),
  status: isOver ? "cancelled" : "active",
  identifier: [{ value: number }],
  type: POLICY,
  beneficiary: subject,
  subscriber: subject,
  subscriberId: number,
  payor: [{ reference: `Organization/organization-${insurer}` }],
  period: { start: days.day(from), end: days.day(to) },
});
