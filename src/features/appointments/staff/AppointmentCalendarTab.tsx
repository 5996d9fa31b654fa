/*
 * Lays out the appointment calendar for the width of the window. Large windows get a month
 * calendar with a doctor filter beside a day grid; smaller ones get a single scrolling agenda.
 * Both take the same entries and actions, but the filter and its state exist only in the large
 * layout, so they are lost when the window changes size class.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import type { AgendaActions } from "#/components/appointments/AgendaEntry";
import { groupByDay } from "#/components/appointments/agenda";
import { Calendar } from "#/components/appointments/Calendar";
import type { CalendarEntry } from "#/components/appointments/calendarEntry";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { type SelectableItem, SelectableListMultiple } from "#/components/lists/SelectableListMultiple";
import { ButtonDropdown } from "#/components/overlays/ButtonDropdown";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { AgendaView } from "./AgendaView";
import { AppointmentsPerDay } from "./AppointmentsPerDay";
import { doctorEntries, entriesOfDoctors } from "./facilityDoctors";
import type { Facility } from "./useFacility";

interface AppointmentCalendarTabProps extends AgendaActions {
  items: readonly CalendarEntry[];
  facility: Facility;
}

/** Appointments and free times by day. */
export function AppointmentCalendarTab(props: AppointmentCalendarTabProps) {
  const { isLarge } = useWindowSize();
  return isLarge ? <MonthAndDay {...props} /> : <SmallAgenda {...props} />;
}

/**
 * `facility` is taken out here so that the rest holds nothing but actions when it is spread into
 * the agenda.
 */
function SmallAgenda({ items, facility: _, ...actions }: AppointmentCalendarTabProps) {
  const { t } = useTranslation();
  // The wrapper calls `onAdd` without arguments, so a booking from this button starts with no slot
  // or date, and nothing the button passes can be mistaken for one.
  const add = { id: "appointment", label: t("appointment"), onAdd: () => actions.onAdd() };
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <View style={styles.header}>
        <Typography role="heading" family="SEMIBOLD" style={styles.title}>
          {t("feature_appointment.appointment_list.appointment_calendar")}
        </Typography>
        <ButtonDropdown id="appointments-add" direct items={[add]} />
      </View>
      <AgendaView {...actions} data={items} />
    </ScrollView>
  );
}

/**
 * A selection together with the entries it was made on, so that it can be recognized as outdated
 * once the entries change.
 */
interface DoctorChoice {
  /** What was there to choose from. */
  items: readonly CalendarEntry[];
  doctors: readonly SelectableItem[];
}

function MonthAndDay({ items, facility, ...actions }: AppointmentCalendarTabProps) {
  const { t } = useTranslation();
  const { isDoctor, roles, schedules, isKnown } = facility;
  const [date, setDate] = useState(() => dayKey());
  // Undefined until the list reports a change. Until then the entries are shown unfiltered, which
  // agrees with the list starting with everything selected.
  const [choice, setChoice] = useState<DoctorChoice>();
  // New appointments or free times are shown whoever they are with.
  const shown = choice?.items === items ? entriesOfDoctors(items, choice.doctors, schedules) : items;

  // The month and the day grid get the same filtered entries and share `date`, so picking a day in
  // one moves the other. The doctor list is held back until the facility data is known, and isn't
  // offered to doctors.
  return (
    <View style={styles.split}>
      <ScrollView style={styles.side} contentContainerStyle={styles.column}>
        <Calendar
          allDate
          navigable
          showToday
          showNextAvailability
          agendaItems={groupByDay(shown)}
          selectedDate={date}
          onDateChange={setDate}
        />
        {!isDoctor && isKnown && (
          <View style={styles.doctors}>
            <Typography role="heading" family="SEMIBOLD" color="primary">
              {t("doctors")}
            </Typography>
            <SelectableListMultiple
              id="appointments-doctors"
              searchable
              isAllSelected
              data={doctorEntries(roles, schedules)}
              onChange={(doctors) => setChoice({ items, doctors })}
            />
          </View>
        )}
      </ScrollView>
      <AppointmentsPerDay {...actions} data={shown} date={date} setDate={setDate} />
    </View>
  );
}

/**
 * The side column neither grows nor shrinks, so the day grid takes the remaining width.
 * `minHeight: 0` lets the row become smaller than its content, which the scroll views inside need
 * in order to scroll.
 */
const styles = StyleSheet.create({
  column: { gap: space.md },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.md },
  title: { flex: 1 },
  doctors: { gap: space.sm },
  split: { flex: 1, minHeight: 0, flexDirection: "row", gap: space.lg },
  side: { width: 340, flexGrow: 0, flexShrink: 0 },
});
