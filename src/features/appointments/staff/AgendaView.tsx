/*
 * Shows one day's entries as a list under a calendar. The full data is grouped by day once per
 * render, and the calendar and the list both read that grouping. The selected day is local state
 * that the calendar changes, while the remaining props are passed on to each entry as its actions.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type AgendaActions, AgendaEntry } from "#/components/appointments/AgendaEntry";
import { groupByDay } from "#/components/appointments/agenda";
import { Calendar } from "#/components/appointments/Calendar";
import type { CalendarEntry } from "#/components/appointments/calendarEntry";
import { NothingOnDay } from "#/components/appointments/NothingOnDay";
import { space } from "#/components/foundation/spacing";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";

interface AgendaViewProps extends AgendaActions {
  data: readonly CalendarEntry[];
}

/** The appointments and free times of one day below a calendar. */
export function AgendaView({ data, ...actions }: AgendaViewProps) {
  const { isLarge } = useWindowSize();
  // The initializer runs on mount only, so a view left open past midnight stays on the day it
  // shows.
  const [date, setDate] = useState(() => dayKey());
  const days = groupByDay(data);
  // A day without entries has no key in the grouping, and the fallback lets the empty notice
  // appear instead of failing on `length`.
  const items = days[date] ?? [];

  return (
    <View style={styles.column}>
      <Calendar
        withdraw={!isLarge}
        allDate
        navigable
        showToday
        showNextAppointment
        agendaItems={days}
        selectedDate={date}
        onDateChange={setDate}
      />
      {items.length === 0 && <NothingOnDay />}
      {items.map((item) => (
        <AgendaEntry key={`${item.resourceType}/${item.id}/${item.start}`} {...actions} item={item} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: space.md } });
