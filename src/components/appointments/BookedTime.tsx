/*
 * Sets the day and time of a booking, from a calendar of free times or by typing. Picking a free
 * time also sets the doctor and service it belongs to, while typing changes only the time and
 * leaves those two alone. The free times come from the parent or, when it gives none, from the
 * agenda that is read here.
 */
import type { PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Typography } from "#/components/foundation/Typography";
import { useFormValue } from "#/components/inputs/formValues";
import type { useDoctorChoice } from "#/components/organization/doctor/useDoctorChoice";
import { retryOf } from "#/core/hooks/retryOf";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { getEhrAppointmentsData } from "#/services/facility/agenda";
import { useFacilityServices } from "#/services/facility/useFacilityServices";
import { AppointmentCalendar } from "./AppointmentCalendar";
import type { FreeSlot, ResolvedRole, SlotSelection } from "./slotSelection";
import type { BookingControl, StaffBookingEntries } from "./staffBooking";
import { TimeSlotInput } from "./TimeSlotInput";
import { timeSlotOf } from "./timeSlot";

interface BookedTimeProps {
  control: BookingControl;
  /**
   * The type parameter ties the value to the field name, so a slot can't be written to `role`, for
   * example.
   */
  change: <Name extends keyof StaffBookingEntries>(name: Name, value: StaffBookingEntries[Name]) => void;
  doctors: ReturnType<typeof useDoctorChoice>;
  /**
   * Joined by id with `doctors.options`, whose entry wins where both have the same id.
   */
  roles: readonly PractitionerRole[];
  slots?: readonly FreeSlot[];
}

/** A free time of the doctor or of a service, or any other time that is typed in. */
export function BookedTime({ control, change, doctors, roles, slots }: BookedTimeProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { services } = useFacilityServices();
  // Reads nothing when `slots` are given. The dependency is the boolean `!slots`, so a new array
  // from the parent doesn't start another reading; only a switch between given and not given does.
  const agenda = useQuery(
    async (fhirSync) => (slots ? undefined : getEhrAppointmentsData(fhirSync)),
    [!slots],
  );
  const date = useFormValue(control, "date");
  const slot = useFormValue(control, "slot");
  const role = useFormValue(control, "role");

  // Writes all three fields, with an empty string for what the selection lacks. After a time with
  // role "r", picking one that has only a service "s" leaves `role` empty and `service` "s";
  // without the fallback the earlier doctor would stay in the booking.
  function pick(selection: SlotSelection) {
    change("slot", timeSlotOf(selection.slot));
    change("role", selection.role ?? "");
    change("service", selection.service ?? "");
  }

  return (
    <>
      {!isLarge && (
        <Typography role="heading" family="SEMIBOLD">
          {t("ui.appointment_booking.date_hour_appointment")}
        </Typography>
      )}
      <AppointmentCalendar
        withdraw
        requireRole
        // After a service's time doctors still find their own.
        practitionerRole={role || (doctors.isDoctor ? doctors.ownId : undefined)}
        roles={Object.values({ ...makeOptionsById(roles), ...doctors.options }) as ResolvedRole[]}
        services={services}
        slots={slots ?? (agenda.data?.slots as FreeSlot[] | undefined)}
        loading={agenda.loading}
        onRetry={retryOf(agenda)}
        minDate={dayKey()}
        selectedDate={date}
        onDateChange={(day) => change("date", day)}
        selectedTime={slot.start}
        onChangeTimeSlot={pick}
      />
      <TimeSlotInput
        id="ui-appointmentbooking-time"
        item={slot}
        onUpdate={(field, time) => change("slot", { ...slot, [field]: time })}
      />
    </>
  );
}
