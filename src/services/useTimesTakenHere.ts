import type { Appointment } from "fhir/r4";
import { useWaitingWrites } from "#/core/hooks/useWaitingWrites";
import { patientEndpoints } from "./patientEndpoints";

/** Tells whether the user has booked this time of a role already, of which the server knows nothing yet. */
export function useTimesTakenHere() {
  const bookings = useWaitingWrites()
    .filter(({ method, url }) => method === "POST" && url === patientEndpoints.appointments.base)
    .map(({ body }) => body as Appointment);

  return (start: string, role: string | undefined) =>
    bookings.some(
      (booking) =>
        Date.parse(booking.start ?? "") === Date.parse(start) &&
        booking.participant.some(({ actor }) => actor?.reference === role),
    );
}
