import type { Appointment, CodeableConcept, PractitionerRole, Reference, Slot } from "fhir/r4";
import type { TFunction } from "i18next";
import type { Control } from "react-hook-form";
import { z } from "zod";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { dayKey } from "#/fhir/dates";
import { getReferenceId } from "#/fhir/references";
import type { SlotBooking } from "./calendarEntry";
import { instantsOn, orderedTimeRangeSchema, type TimeSlot, timeSlotOf } from "./timeSlot";

/** A free slot or a plain range; its times are instants or times of day. */
type PresetSlot = Slot | SlotBooking["slot"];

/** What whoever opens the form knows already. */
export interface BookingPreset {
  /** "YYYY-MM-DD" */
  date?: string;
  slot?: PresetSlot;
  /** Id of the patient, who then can't be changed. */
  patient?: string;
  /** Id of the doctor's role. */
  role?: string;
  /** A key of `appointmentTypeOptions`. */
  type?: string;
}

export interface StaffBookingEntries {
  date: string;
  slot: TimeSlot;
  patient: string;
  /** Id of the doctor's role, */
  role: string;
  /** or "HealthcareService/…" where a service's time was picked. */
  service: string;
  type: string;
  priority: string;
  reason: string;
  chiefComplaint: string;
  additionalInfo: string;
}

export type BookingControl = Control<StaffBookingEntries, unknown, StaffBookingEntries>;

export const openingEntries = (
  { date, slot, patient = "", role, type = "" }: BookingPreset,
  ownRole = "",
): StaffBookingEntries => ({
  date: date || dayKey(),
  slot: timeSlotOf(slot),
  patient,
  role: role || ownRole,
  service: "",
  type,
  priority: "",
  reason: "",
  chiefComplaint: "",
  additionalInfo: "",
});

/** A doctor needn't be chosen: staff who have a role of their own then book with themselves. */
export const staffBookingSchema = (t: TFunction, patients: Readonly<Record<string, unknown>>) =>
  z.object({
    date: dateInputSchema(t),
    slot: orderedTimeRangeSchema,
    patient: z.string().refine((id) => Object.hasOwn(patients, id)),
    role: z.string(),
    service: z.string(),
    type: z.string().min(1),
    priority: z.string().min(1),
    reason: z.string(),
    chiefComplaint: z.string(),
    additionalInfo: z.string(),
  });

interface Parties {
  /** Of the user who books. */
  ownRole?: Reference;
  doctors: Readonly<Record<string, PractitionerRole>>;
}

type Participant = Appointment["participant"][number];

function participants(
  { service, role, patient }: StaffBookingEntries,
  { ownRole, doctors }: Parties,
): Participant[] {
  const provider = service || (role ? `PractitionerRole/${role}` : ownRole?.reference);
  const doctor = doctors[role || (getReferenceId(ownRole) ?? "")];
  return [
    ...(provider ? [{ actor: { reference: provider }, status: "accepted" } as const] : []),
    { actor: { reference: `Patient/${patient}` }, status: "needs-action" },
    ...(doctor?.practitioner ? [{ actor: doctor.practitioner, status: "accepted" } as const] : []),
  ];
}

const concept = (text: string): CodeableConcept => ({ coding: [{ code: text, display: text }], text });

/** The slot is the one that the form was opened with; the server judges by the times. */
export function staffBooking(
  entries: StaffBookingEntries,
  picked: PresetSlot | undefined,
  parties: Parties,
): Appointment {
  const { date, slot, type, priority, reason, chiefComplaint, additionalInfo } = entries;
  const isSlot = picked && "resourceType" in picked && picked.resourceType === "Slot";
  return {
    resourceType: "Appointment",
    status: "pending",
    ...instantsOn(date, slot),
    ...(isSlot && { slot: [{ reference: `Slot/${picked.id}` }] }),
    priority: priority === "urgent" ? 1 : 0,
    appointmentType: concept(type),
    reasonCode: [concept(chiefComplaint), concept(reason)],
    ...(additionalInfo && { comment: additionalInfo }),
    participant: participants(entries, parties),
  };
}
