/*
 * Connects a form's day and time to a calendar of free times and a read-only card with the chosen
 * one. Both values are only read here; changes leave through onDateChange and onChangeTimeSlot,
 * and the caller has to write them to the form for the display to follow.
 */
import type { Control } from "react-hook-form";
import { useFormValue } from "#/components/inputs/formValues";
import { dayKey } from "#/fhir/dates";
import { AppointmentCalendar, type AppointmentCalendarProps } from "./AppointmentCalendar";
import type { NewTime } from "./appointmentChanges";
import { TimeSlotInput } from "./TimeSlotInput";

type PatientTimeChoiceProps<Values extends NewTime> = Pick<
  AppointmentCalendarProps,
  "slots" | "loading" | "onRetry" | "roles" | "onDateChange" | "onChangeTimeSlot"
> & {
  /** Of a form that holds a day and a time. */
  control: Control<Values, unknown, Values>;
  organizationName?: string;
};

/** Free times by day, and below them the chosen one. */
export function PatientTimeChoice<Values extends NewTime>({
  control,
  organizationName,
  ...calendar
}: PatientTimeChoiceProps<Values>) {
  // TypeScript doesn't accept a Control of a wider form in place of a Control<NewTime>. The cast
  // holds because Values extends NewTime and only date and slot are read through it.
  const timeControl = control as unknown as Control<NewTime>;
  const date = useFormValue(timeControl, "date");
  const slot = useFormValue(timeControl, "slot");
  return (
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
}
