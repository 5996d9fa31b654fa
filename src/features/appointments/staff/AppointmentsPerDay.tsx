/*
 * Shows one day as a scrollable column of half-hour rows, with buttons to the previous and next
 * day. The parent owns the date; this component asks for changes through `setDate`. Today opens at
 * the current row once its position has been laid out, other days open at the top.
 */
import dayjs from "dayjs";
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { AgendaActions } from "#/components/appointments/AgendaEntry";
import type { CalendarEntry } from "#/components/appointments/calendarEntry";
import { dayTitle } from "#/components/appointments/dayTitle";
import { useLocalized } from "#/core/hooks/useLocalized";
import { dayKey } from "#/fhir/dates";
import { dayRows } from "./dayRows";
import { HourRow } from "./HourRow";
import { Layout } from "./Layout";

interface AppointmentsPerDayProps extends AgendaActions {
  data: readonly CalendarEntry[];
  /** "YYYY-MM-DD"; today when it isn't given. */
  date?: string;
  setDate: (day: string) => void;
}

/** A day of a facility by half hours. */
export function AppointmentsPerDay({ data, date, setDate, ...actions }: AppointmentsPerDayProps) {
  const today = dayKey();
  // An empty string isn't replaced here: it gives no rows, and stepping then counts from today.
  const day = date ?? today;
  const titleOf = useLocalized(dayTitle);
  const rowsOf = useLocalized(dayRows);
  const rows = day ? rowsOf(data, day) : [];
  const scroller = useRef<ScrollView>(null);
  // The day already scrolled to, kept in a ref because changing it needs no new render.
  const scrolledTo = useRef<string>(undefined);
  const firstCurrent = rows.find(({ isCurrent }) => isCurrent);

  const step = (days: number) => setDate(dayKey(dayjs(day || today).add(days, "day")));

  /** Once for each day that is opened: later changes must not move what somebody is reading. */
  function showNow(top: number) {
    if (scrolledTo.current === day) return;
    scrolledTo.current = day;
    scroller.current?.scrollTo({ y: top, animated: false });
  }

  // Leaving today clears the memory, so coming back scrolls to the current row again. Today itself
  // is left to `showNow`, which needs the measured position.
  useEffect(() => {
    if (day === today) return;
    scrolledTo.current = undefined;
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [day, today]);

  // Row keys contain the day, so a new day mounts new rows and their `onLayout` fires afresh.
  return (
    <Layout current={titleOf(day, today)} onPrev={() => step(-1)} onNext={() => step(1)}>
      <ScrollView ref={scroller} style={[styles.grid, day < today && styles.past]}>
        {rows.map((row) => (
          <View
            key={`${day} ${row.start}`}
            onLayout={row === firstCurrent ? ({ nativeEvent }) => showNow(nativeEvent.layout.y) : undefined}
          >
            <HourRow {...actions} row={row} date={day} isPastDay={day < today} />
          </View>
        ))}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({ grid: { flex: 1, minHeight: 0 }, past: { opacity: 0.6 } });
