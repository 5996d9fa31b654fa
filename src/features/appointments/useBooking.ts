/*
 * Keeps the picked time and whether the booking dialog is open, and bundles both with the handlers
 * the dialog needs. A page calls `book` with a choice and spreads or passes on `dialog`; saving
 * there runs `send`, which calls `onBooked` once the service returns a result.
 */
import { useState } from "react";
import type { BookingChoice } from "#/components/appointments/slotSelection";
import { codeOf } from "#/core/answers";
import { useClient } from "#/core/ClientProvider";
import { useLeadOn } from "#/features/useLeadOn";
import { appointmentsService } from "#/services/appointmentsService";
import type { AppointmentBookingRequest } from "./bookingRequest";
import type { PatientAppointmentBookingProps } from "./PatientAppointmentBooking";

/** For pages where a doctor's free time is picked: `book` opens the dialog that takes `dialog`. */
export function useBooking(onBooked?: () => void) {
  const client = useClient();
  const leadOn = useLeadOn();
  const [choice, setChoice] = useState<BookingChoice>();
  const [show, setShow] = useState(false);

  // A failure is returned as an `errorCode` instead of thrown, with "unknown" where the error has
  // no code.
  async function send(request: AppointmentBookingRequest) {
    try {
      const booked = await appointmentsService.bookAppointment(client)(request);
      if (booked) onBooked?.();
      return booked;
    } catch (error) {
      return { errorCode: codeOf(error) ?? "unknown" };
    }
  }

  const dialog: PatientAppointmentBookingProps = {
    ...choice,
    show,
    setShow,
    onSave: send,
    // What waits for a connection has no page yet.
    onDetail: ({ id }) => id && leadOn(`/appointments/${id}`),
  };
  return {
    book(picked: BookingChoice) {
      // The choice isn't cleared when the dialog closes; the next pick replaces it.
      setChoice(picked);
      setShow(true);
    },
    dialog,
  };
}
