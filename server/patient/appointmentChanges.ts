import type { Appointment, AppointmentParticipant } from "fhir/r4";
import { isCancellable, isConfirmable, isRescheduleable } from "#/fhir/appointments";
import { HttpError } from "../httpError";

const isPatient = ({ actor }: AppointmentParticipant) => actor?.reference?.startsWith("Patient/") ?? false;

/**
 * What of the wanted appointment a patient may bring about: to cancel, to confirm and to move it. Everything
 * else stays as it is. A wish that has come true already changes nothing, as one that is sent twice.
 */
export function patientChange(stored: Appointment, wanted: Appointment): Partial<Appointment> {
  const { status, participant } = stored;
  const isMoved = Date.parse(wanted.start ?? "") !== Date.parse(stored.start ?? "");
  const refuseUnless = (isAllowed: boolean) => {
    if (!isAllowed) throw new HttpError(409, "appointment_changed");
  };

  if (wanted.status === "cancelled") {
    if (status === "cancelled") return {};
    refuseUnless(isCancellable(stored));
    return { status: "cancelled" };
  }
  if (wanted.status === status && !isMoved) return {};
  if (wanted.status === "pending") {
    refuseUnless(isMoved && isRescheduleable(stored));
    return {
      status: "pending",
      start: wanted.start,
      end: wanted.end,
      participant: participant.map((entry) => ({
        ...entry,
        status: isPatient(entry) ? "accepted" : "needs-action",
      })),
    };
  }
  // Only a time that the patient has seen is agreed to.
  refuseUnless(wanted.status === "booked" && !isMoved && isConfirmable(stored));
  return {
    status: "booked",
    participant: participant.map((entry) => (isPatient(entry) ? { ...entry, status: "accepted" } : entry)),
  };
}
