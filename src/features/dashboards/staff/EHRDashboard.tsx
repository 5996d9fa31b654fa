/*
 * Puts a greeting, the appointment calendar and the facility's tasks on one page for staff. The
 * same tasks go to the calendar and to the task list, so the calendar has no need to query its
 * own. Both parts are built once and then placed by window size: stacked in a single scroll view,
 * or as two columns that scroll separately.
 */
import type { Appointment, Slot, Task } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import type { AgendaActions } from "#/components/appointments/AgendaEntry";
import type { ConsultationStart } from "#/components/appointments/consultationStart";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { usePermissions } from "#/core/hooks/usePermissions";
import { useValue } from "#/core/hooks/useValue";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { general$ } from "#/core/stores";
import { AppointmentDashboardCalendar } from "./AppointmentDashboardCalendar";
import { FacilityTasks } from "./FacilityTasks";

/**
 * The calendar's actions borrow their types from AgendaActions, so a change of signature there
 * shows up here at compile time.
 */
export interface EHRDashboardProps
  extends ConsultationStart,
    Pick<AgendaActions, "onCancelCalendarItem" | "onRescheduleAppointment" | "onConfirmAppointment"> {
  tasks: readonly Task[];
  appointments: readonly Appointment[];
  /** Free times. */
  availability: readonly Slot[];
  /** Gets the reference to what a task is about, or an empty text. */
  onDetailTaskResource: (reference: string) => void;
  onDetailAppointment: AgendaActions["onDetail"];
  onAddAppointment: AgendaActions["onAdd"];
  onAddSchedule: () => void;
}

/** Where a facility's staff begin their day. */
export function EHRDashboard({
  tasks,
  availability,
  onDetailTaskResource,
  onCancelCalendarItem,
  ...calendar
}: EHRDashboardProps) {
  const { isLarge } = useWindowSize();
  // Two props change their names on the way: availability becomes slots, and onCancelCalendarItem
  // becomes onCancelItem. The others, among them those that start a consultation, pass through the
  // spread.
  const appointments = (
    <AppointmentDashboardCalendar
      {...calendar}
      tasks={tasks}
      slots={availability}
      onCancelItem={onCancelCalendarItem}
    />
  );
  const work = <FacilityTasks tasks={tasks} onDetail={onDetailTaskResource} />;

  // A small window scrolls as a whole, which brings the tasks below the calendar within reach.
  if (!isLarge) {
    return (
      <ScrollView contentContainerStyle={styles.parts}>
        <Greeting />
        {appointments}
        {work}
      </ScrollView>
    );
  }
  // The outer views have a bounded height here, so the greeting stays in place while the columns
  // scroll.
  return (
    <View style={[styles.parts, styles.filling]}>
      <Greeting />
      <View style={[styles.columns, styles.filling]}>
        <ScrollView style={styles.calendar}>{appointments}</ScrollView>
        <ScrollView style={styles.filling}>{work}</ScrollView>
      </View>
    </View>
  );
}

function Greeting() {
  const { t } = useTranslation();
  // Doctors are greeted by title and last name, other staff by first name.
  const isDoctor = usePermissions().hasRole("Doctor");
  // The profile or a name in it can be undefined; the defaults then put an empty text in the
  // greeting instead of the word undefined.
  const { firstName = "", lastName = "" } = useValue(general$.userProfile) ?? {};
  return (
    <Typography size="lg">
      {t("welcome")},{" "}
      <Typography size="lg" family="SEMIBOLD">
        {isDoctor ? `Dr ${lastName}` : firstName}
      </Typography>
    </Typography>
  );
}

/**
 * A minHeight of 0 lets a filling view be lower than its content, without which the inner scroll
 * views could grow instead of scroll. The calendar keeps its 340 in width, and the tasks take what
 * is left.
 */
const styles = StyleSheet.create({
  parts: { gap: space.lg },
  columns: { flexDirection: "row", gap: space.xl },
  filling: { flex: 1, minHeight: 0, minWidth: 0 },
  calendar: { width: 340, flexGrow: 0, flexShrink: 0 },
});
