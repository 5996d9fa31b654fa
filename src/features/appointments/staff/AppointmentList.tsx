import type { Appointment, Patient, Slot } from "fhir/r4";
import type { AgendaActions } from "#/components/appointments/AgendaEntry";
import { Tabs } from "#/components/tabs/Tabs";
import { mergeAppointmentAndSlot } from "#/fhir/freeTimeSlots";
import { AppointmentCalendarTab } from "./AppointmentCalendarTab";
import { AppointmentTable } from "./AppointmentTable";
import { useFacility } from "./useFacility";

interface AppointmentListProps extends AgendaActions {
  data: readonly Appointment[];
  /** Free times, for the calendar. */
  slots: readonly Slot[];
  /** By default all patients are read. */
  patients?: readonly Patient[];
}

/** What a facility's staff have before them: its days, and a list of all appointments. */
export function AppointmentList({ data, slots, patients, ...actions }: AppointmentListProps) {
  const facility = useFacility(patients);
  return (
    <Tabs
      id="featureappointment-appointmentlist-tabs"
      horizontalScroll={false}
      keepsPages
      items={{
        calendar: (
          <AppointmentCalendarTab
            {...actions}
            items={mergeAppointmentAndSlot(data, slots)}
            facility={facility}
          />
        ),
        list: <AppointmentTable {...actions} data={data} facility={facility} />,
      }}
    />
  );
}
