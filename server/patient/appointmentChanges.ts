import type { Appointment, AppointmentParticipant } from "fhir/r4";
import { HttpError } from "../httpError";

type Stored = Pick<Appointment, "status" | "start" | "end" | "participant">;
type Change = Partial<Stored>;

const isPatient = ({ actor }: AppointmentParticipant) => actor?.reference?.startsWith("Patient/") ?? false;

const CLOSED: ReadonlySet<string> = new Set(["fulfilled", "cancelled", "noshow", "entered-in-error"]);

/**
 * What of the wanted appointment a patient may bring about: to cancel, to confirm and to move it. Everything
 * else stays as it is. A wish that has come true already changes nothing, as one that is sent twice.
 */
export function patientChange(stored: Stored, wanted: Stored): Change {
  const { status, participant } = stored;
  const isMoved = Date.parse(wanted.start ?? "") !== Date.parse(stored.start ?? "");
  if (wanted.status === status && !isMoved) return {};

  if (wanted.status === "cancelled") {
    if (status === "fulfilled" || status === "entered-in-error") throw new HttpError(409, "appointment_over");
    return { status: "cancelled" };
  }
  if (CLOSED.has(status)) throw new HttpError(409, "appointment_over");

  if (isMoved) {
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
  const isAsked = participant.some((entry) => isPatient(entry) && entry.status === "needs-action");
  if (wanted.status !== "booked" || !isAsked) throw new HttpError(422, "invalid_change");
  return {
    status: "booked",
    participant: participant.map((entry) => (isPatient(entry) ? { ...entry, status: "accepted" } : entry)),
  };
}
