import type { PractitionerRole } from "fhir/r4";
import { AppointmentCalendar } from "#/components/appointments/AppointmentCalendar";
import type { BookingChoice } from "#/components/appointments/slotSelection";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { retryOf } from "#/core/hooks/retryOf";
import { useResettingState } from "#/core/hooks/useResettingState";
import { dayKey } from "#/fhir/dates";
import { firstFreeDay } from "./freeTimes";
import { useDoctorRoles } from "./useDoctorRoles";
import { useFreeTimes } from "./useFreeTimes";

interface DoctorAvailabilityProps {
  doctorId: string;
  roles?: PractitionerRole[];
  onBook?: (choice: BookingChoice) => void;
}

/** Finds a time at a doctor's; opens on the first day that has one. */
export function DoctorAvailability({ doctorId, roles: given, onBook }: DoctorAvailabilityProps) {
  const times = useFreeTimes(doctorId);
  const roles = useDoctorRoles(doctorId, given);
  const [day, setDay] = useResettingState(firstFreeDay(times.data ?? []) ?? dayKey());
  const retries = [times, roles].flatMap((query) => retryOf(query) ?? []);

  if (retries.length > 0) return <NotLoaded onRetry={() => Promise.all(retries.map((retry) => retry()))} />;
  return (
    <AppointmentCalendar
      vertical
      calendarWithdraw
      roles={roles.data}
      slots={times.data}
      loading={!times.data || !roles.data}
      minDate={dayKey()}
      selectedDate={day}
      onDateChange={setDay}
      onChangeTimeSlot={({ slot, role = "", organizationName }) =>
        onBook?.({ date: day, slot, role, organizationName })
      }
    />
  );
}
