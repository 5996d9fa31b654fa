/*
 * Loads a doctor's free times and roles and shows them in a calendar, from which a patient can
 * pick a slot. If either query fails, a retry takes the calendar's place. The children follow
 * below once both queries have succeeded or one has failed.
 */
import type { PractitionerRole } from "fhir/r4";
import type { ReactNode } from "react";
import { AppointmentCalendar } from "#/components/appointments/AppointmentCalendar";
import type { BookingChoice } from "#/components/appointments/slotSelection";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { retryOf } from "#/core/hooks/retryOf";
import { useResettingState } from "#/core/hooks/useResettingState";
import { dayKey } from "#/fhir/dates";
import { firstFreeDay } from "./freeTimes";
import { useDoctorRoles } from "./useDoctorRoles";
import { useFreeTimes } from "./useFreeTimes";
import { useTurn } from "./useTurn";

interface DoctorAvailabilityProps {
  doctorId: string;
  roles?: PractitionerRole[];
  onBook?: (choice: BookingChoice) => void;
  /** Below the times, once it is known how much room they take. */
  children: ReactNode;
}

/** Finds a time at a doctor's; opens on the first day that has one. */
export function DoctorAvailability({ doctorId, roles: given, onBook, children }: DoctorAvailabilityProps) {
  const times = useFreeTimes(doctorId);
  const roles = useDoctorRoles(doctorId, given);
  // Until the times arrive the list is empty and the day is today; then the hook's argument
  // becomes the first free day, if there is one.
  const [day, setDay] = useResettingState(firstFreeDay(times.data ?? []) ?? dayKey());
  // A query without a retry drops out through the empty array. If the times failed and the roles
  // didn't, there is one retry, and pressing it reloads the times alone.
  const retries = [times, roles].flatMap((query) => retryOf(query) ?? []);
  const hasFailed = retries.length > 0;
  // Tests for presence and not for length: an empty list is a loaded answer, so a doctor without
  // free times doesn't stay loading.
  const isLoading = !times.data || !roles.data;
  // A failure counts as settled too; otherwise the children would be held back for as long as the
  // error stands.
  const showsChildren = useTurn(hasFailed || !isLoading);

  // The booked date is the selected day, since the calendar's callback contributes the slot, role
  // and organization name. A missing role becomes an empty text.
  return (
    <>
      {hasFailed ? (
        <NotLoaded onRetry={() => Promise.all(retries.map((retry) => retry()))} />
      ) : (
        <AppointmentCalendar
          vertical
          calendarWithdraw
          roles={roles.data}
          slots={times.data}
          loading={isLoading}
          minDate={dayKey()}
          selectedDate={day}
          onDateChange={setDay}
          onChangeTimeSlot={({ slot, role = "", organizationName }) =>
            onBook?.({ date: day, slot, role, organizationName })
          }
        />
      )}
      {showsChildren && children}
    </>
  );
}
