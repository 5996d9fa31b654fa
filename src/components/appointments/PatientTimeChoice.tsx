import { dayKey } from "#/fhir/dates";
import { AppointmentCalendar, type AppointmentCalendarProps } from "./AppointmentCalendar";
import { TimeSlotInput } from "./TimeSlotInput";
import type { TimeSlot } from "./timeSlot";

type PatientTimeChoiceProps = Pick<
  AppointmentCalendarProps,
  "slots" | "loading" | "roles" | "onDateChange" | "onChangeTimeSlot"
> & {
  date: string;
  slot: TimeSlot;
  organizationName?: string;
};

/** Free times by day, and below them the chosen one. */
export const PatientTimeChoice = ({ date, slot, organizationName, ...calendar }: PatientTimeChoiceProps) => (
  <>
    <AppointmentCalendar
      {...calendar}
      vertical
      calendarWithdraw
      minDate={dayKey()}
      selectedDate={date}
      selectedTime={slot.start}
    />
    <TimeSlotInput cardDisplay cardLabel={organizationName} item={slot} />
  </>
);
