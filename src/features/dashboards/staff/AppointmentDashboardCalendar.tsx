/*
 * Shows one day of a calendar with its appointments and free times, and a menu to add more.
 * Appointments and slots are merged and grouped by day; the groups feed the calendar, and the
 * selected day's group becomes the cards. The selected day is the state held here, and the
 * calendar changes it. Tasks are needed to start a consultation from a card, and are queried only
 * when the caller passes none.
 */
import type { Appointment, Slot, Task } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { type AgendaActions, AgendaEntry } from "#/components/appointments/AgendaEntry";
import { groupByDay } from "#/components/appointments/agenda";
import { Calendar } from "#/components/appointments/Calendar";
import { type ConsultationStart, consultationStarter } from "#/components/appointments/consultationStart";
import { NothingOnDay } from "#/components/appointments/NothingOnDay";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { ButtonDropdown } from "#/components/overlays/ButtonDropdown";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useQuery } from "#/core/hooks/useQuery";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { mergeAppointmentAndSlot } from "#/fhir/freeTimeSlots";

/**
 * The props of ConsultationStart are not named in the component: they are gathered in start and
 * handed to consultationStarter with the tasks.
 */
interface AppointmentDashboardCalendarProps extends ConsultationStart {
  appointments: readonly Appointment[];
  slots: readonly Slot[];
  /** By default all tasks are read. */
  tasks?: readonly Task[];
  onDetailAppointment?: AgendaActions["onDetail"];
  /**
   * The menu calls it without arguments, for an appointment with no time chosen beforehand.
   */
  onAddAppointment: AgendaActions["onAdd"];
  onAddSchedule: () => void;
  onCancelItem: AgendaActions["onCancelCalendarItem"];
  onRescheduleAppointment: AgendaActions["onRescheduleAppointment"];
  onConfirmAppointment: AgendaActions["onConfirmAppointment"];
}

/**
 * One shared array, so the fallback keeps its identity from render to render.
 */
const NO_TASKS: Task[] = [];

/** A day of appointments and free times, and the way to new ones. */
export function AppointmentDashboardCalendar({
  appointments,
  slots,
  tasks: given,
  onDetailAppointment,
  onAddAppointment,
  onAddSchedule,
  onCancelItem,
  onRescheduleAppointment,
  onConfirmAppointment,
  ...start
}: AppointmentDashboardCalendarProps) {
  const { t } = useTranslation();
  const { isDarkMode } = useConfig();
  const { isLarge } = useWindowSize();
  const { searchResources } = useClient();
  // A hook can't be called conditionally, so the query is always set up but resolves to an empty
  // list when tasks were given. Its second argument changes only when tasks begin or cease to be
  // given, not with each new array. An empty array counts as given.
  const found = useQuery(async () => (given ? NO_TASKS : searchResources<Task>("Task")), [!given]);
  // Computed on the first render alone, so the selection stays until another day is picked, even
  // past midnight.
  const [date, setDate] = useState(() => dayKey());
  // Keyed by day, in the same form as the selected date, which makes the lookup below work.
  const days = groupByDay(mergeAppointmentAndSlot(appointments, slots));
  // Reverses a copy, because reverse works in place and the calendar receives the same groups. A
  // day without a group gives an empty list.
  const earliestFirst = [...(days[date] ?? [])].reverse();

  // An id is unique only within its resource type, so the key names the type as well; the start
  // tells apart entries that share an id.
  const cards = earliestFirst.map((item) => (
    <AgendaEntry
      key={`${item.resourceType}/${item.id}/${item.start}`}
      item={item}
      horizontalDisplay={!isLarge}
      onAdd={onAddAppointment}
      onDetail={onDetailAppointment}
      onStartConsultation={consultationStarter(given ?? found.data ?? NO_TASKS, start)}
      onCancelCalendarItem={onCancelItem}
      onRescheduleAppointment={onRescheduleAppointment}
      onConfirmAppointment={onConfirmAppointment}
    />
  ));

  // The cards stand directly in the column of a large window, where the parent scrolls, and in a
  // sideways strip in a small one. A day without cards gets a notice instead.
  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <Typography
          role="heading"
          size="lg"
          family="BOLD"
          color={isDarkMode ? undefined : "secondary"}
          style={styles.title}
        >
          {t("calendar")}
        </Typography>
        <ButtonDropdown
          id="dashboard-add"
          items={[
            { id: "appointment", label: t("appointment"), onAdd: () => onAddAppointment() },
            { id: "schedule", label: t("schedule"), onAdd: onAddSchedule },
          ]}
        />
      </View>
      <Calendar
        withdraw={!isLarge}
        allDate
        navigable
        showToday
        showNextAvailability
        agendaItems={days}
        selectedDate={date}
        onDateChange={setDate}
      />
      {cards.length === 0 ? (
        <NothingOnDay style={styles.nothing} />
      ) : isLarge ? (
        cards
      ) : (
        <ScrollView horizontal contentContainerStyle={styles.strip}>
          {cards}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.md },
  header: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
  title: { flexGrow: 1 },
  nothing: { minHeight: 219 },
  strip: { gap: space.md, alignItems: "flex-start" },
});
