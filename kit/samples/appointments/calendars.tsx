/*
 * Offers sample states for calendars, agenda entries and time inputs, with dates reckoned from
 * today so that they don't go stale. `freeAt` builds the free slots and `visit` the appointments.
 * `Day` and `FreeTimes` hold the selection for the calendars they wrap and let each state add or
 * override props.
 */
import dayjs from "dayjs";
import type { Appointment, Reference } from "fhir/r4";
import { useState } from "react";
import {
  AppointmentCalendar,
  type AppointmentCalendarProps,
} from "#/components/appointments/AppointmentCalendar";
import { AppointmentTimeInput } from "#/components/appointments/AppointmentTimeInput";
import { AppointmentTimePicker } from "#/components/appointments/AppointmentTimePicker";
import { AppointmentTimeSlotSection } from "#/components/appointments/AppointmentTimeSlotSection";
import { groupByDay } from "#/components/appointments/agenda";
import { Calendar, type CalendarProps } from "#/components/appointments/Calendar";
import { CalendarItem } from "#/components/appointments/CalendarItem";
import type { FreeSlot } from "#/components/appointments/slotSelection";
import { TimeSlotInput } from "#/components/appointments/TimeSlotInput";
import { timeSlotOf } from "#/components/appointments/timeSlot";
import { getFhirData } from "#/seed";
import type { Sample } from "../../sample";

/**
 * Builds a half-hour slot from a day offset and an hour: `freeAt(1, 9)` is tomorrow from 09:00 to
 * 09:30 with the id "slot-1-9". A negative offset lies in the past, so `freeAt(-1, 9)` has passed
 * at whatever hour the kit is opened.
 */
const freeAt = (days: number, hour: number): FreeSlot => {
  // Going back to midnight first drops the present time of day; otherwise the hour would be added
  // to the current one.
  const start = dayjs().startOf("day").add(days, "day").add(hour, "hour");
  return {
    resourceType: "Slot",
    id: `slot-${days}-${hour}`,
    status: "free",
    start: start.toISOString(),
    end: start.add(30, "minute").toISOString(),
    schedule: { resource: { resourceType: "Schedule", actor: [{ reference: "PractitionerRole/a" }] } },
  };
};
/**
 * Four days with five hours each give 20 slots. They are computed once when the module loads, so
 * "today" stays the day of loading.
 */
const SLOTS = [0, 1, 4, 9].flatMap((days) => [8, 9, 11, 14, 16].map((hour) => freeAt(days, hour)));
/**
 * Falls two days ahead, where `SLOTS` has nothing, so the calendar has a day with an appointment
 * but no free time.
 */
const VISIT = { resourceType: "Appointment", start: dayjs().add(2, "day").toISOString() };

/**
 * Starts without a selected day. The props are spread last, so a state can replace any of the
 * defaults above them.
 */
function Day(props: Partial<CalendarProps>) {
  const [day, setDay] = useState<string>();
  return (
    <Calendar
      agendaItems={groupByDay([...SLOTS, VISIT])}
      selectedDate={day}
      onDateChange={setDay}
      navigable
      showToday
      showNextAppointment
      showNextAvailability
      {...props}
    />
  );
}

/**
 * The chosen time is kept as the start that `timeSlotOf` derives from the pressed slot, and goes
 * back in as `selectedTime`. The role id "a" has to match the "PractitionerRole/a" that `freeAt`
 * writes into each slot's schedule.
 */
function FreeTimes(props: Partial<AppointmentCalendarProps>) {
  const [day, setDay] = useState<string>();
  const [time, setTime] = useState<string>();
  return (
    <AppointmentCalendar
      slots={SLOTS}
      roles={[{ resourceType: "PractitionerRole", id: "a" }]}
      selectedDate={day}
      onDateChange={setDay}
      selectedTime={time}
      onChangeTimeSlot={({ slot }) => setTime(timeSlotOf(slot).start)}
      {...props}
    />
  );
}

const DOCTOR = {
  resourceType: "PractitionerRole",
  practitioner: { resource: { resourceType: "Practitioner", name: [{ family: "Ngono", given: ["Aïcha"] }] } },
};
/**
 * Only the status varies between the entries. The doctor and patient are embedded beside their
 * references, which the FHIR `Reference` type doesn't provide for, hence the casts. If the seed
 * has no "patient-001", the patient's `resource` is simply undefined.
 */
const visit = (status: Appointment["status"]): Appointment => ({
  resourceType: "Appointment",
  status,
  start: VISIT.start,
  appointmentType: { coding: [{ code: "Follow Up" }] },
  reasonCode: [{ text: "Maux de tête" }],
  participant: [
    { actor: { reference: "PractitionerRole/a", resource: DOCTOR } as Reference, status: "accepted" },
    {
      actor: {
        reference: "Patient/x",
        resource: getFhirData().find(({ id }) => id === "patient-001"),
      } as Reference,
      status: "accepted",
    },
  ],
});

export const samples: Sample[] = [
  {
    name: "Calendar",
    about: "Days with free times have a dot, days with appointments a disc.",
    states: {
      month: () => <Day />,
      "weeks that fold": () => <Day expandable />,
      "one day": () => <Day withdraw />,
    },
  },
  {
    name: "AppointmentCalendar",
    wide: true,
    states: {
      "free times": () => <FreeTimes />,
      "above each other": () => <FreeTimes vertical calendarWithdraw />,
      // The slots are still passed while loading, since `FreeTimes` sets them for each state.
      loading: () => <FreeTimes loading />,
      "without a doctor": () => <FreeTimes requireRole />,
    },
  },
  {
    name: "CalendarItem",
    about: "An entry of a facility's agenda.",
    states: {
      "an appointment": () => <CalendarItem item={visit("pending")} />,
      "under way": () => <CalendarItem item={visit("arrived")} onStart={() => {}} />,
      cancelled: () => <CalendarItem item={visit("cancelled")} seeAllType />,
      "a free time": () => <CalendarItem item={freeAt(1, 9)} />,
      "a free time that has passed": () => <CalendarItem item={freeAt(-1, 9)} />,
    },
  },
  {
    name: "Times of day",
    states: {
      AppointmentTimePicker: () => <AppointmentTimePicker label="Time" />,
      "twelve hours": () => <AppointmentTimePicker mode="12hr" label="Time" />,
      "TimeSlotInput as a card": () => (
        <TimeSlotInput cardDisplay cardLabel="Bellerive" item={{ start: "09:00", end: "09:30" }} />
      ),
      AppointmentTimeSlotSection: () => <AppointmentTimeSlotSection />,
      AppointmentTimeInput: () => <AppointmentTimeInput />,
    },
  },
];
