/*
 * Holds the entries of the booking form, from their empty start through validation to the FHIR
 * appointment that is sent. `bookingEntries` fills the form from the choice made before,
 * `bookingSchema` checks it, and `bookingRequest` joins the entries with that same choice.
 */
import type { Appointment } from "fhir/r4";
import type { TFunction } from "i18next";
import { z } from "zod";
import type { BookingChoice } from "#/components/appointments/slotSelection";
import { instantsOn, timeRangeSchema, timeSlotOf } from "#/components/appointments/timeSlot";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";

export type AppointmentBookingRequest = Appointment & { status: "pending" };

/**
 * Patient and type must not be empty, so the opening entries are invalid until both are chosen.
 * The complaint may stay empty.
 */
export const bookingSchema = (t: TFunction) =>
  z.object({
    date: dateInputSchema(t),
    patient: z.string().min(1),
    slot: timeRangeSchema,
    type: z.string().min(1),
    chiefComplaint: z.string(),
  });

export type BookingEntries = z.infer<ReturnType<typeof bookingSchema>>;

export const bookingEntries = ({ date = "", slot }: Partial<BookingChoice>): BookingEntries => ({
  date,
  patient: "",
  slot: timeSlotOf(slot),
  type: "",
  chiefComplaint: "",
});

const concept = (text: string) => ({ coding: [{ display: text }], text });

/** The slot is the one that was picked at first; the server judges by the times. */
export function bookingRequest(
  { date, patient, slot, type, chiefComplaint }: BookingEntries,
  { role, slot: picked }: Partial<BookingChoice>,
): AppointmentBookingRequest {
  // Without a picked slot the spread adds nothing, so the `slot` field is absent and not an empty
  // list. An empty complaint gives no reason at all. The patient is already "accepted", while the
  // doctor's side still "needs-action".
  return {
    resourceType: "Appointment",
    status: "pending",
    ...instantsOn(date, slot),
    ...(picked && { slot: [{ reference: `Slot/${picked.id}` }] }),
    appointmentType: concept(type),
    reasonCode: chiefComplaint ? [concept(chiefComplaint)] : [],
    participant: [
      { actor: { reference: `PractitionerRole/${role}` }, status: "needs-action" },
      { actor: { reference: `Patient/${patient}` }, status: "accepted" },
    ],
  };
}
