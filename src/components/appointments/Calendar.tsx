import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { CollapseControl } from "#/components/foundation/CollapseControl";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { MonthGrid, type MonthGridProps } from "#/components/pickers/MonthGrid";
import type { DayMark } from "#/components/pickers/MonthGridCell";
import { useConfig } from "#/core/hooks/useConfig";
import { dayKey } from "#/fhir/dates";
import { type Agenda, agendaMark, calendarWindow } from "./agenda";
import { CalendarJumps, type CalendarJumpsProps } from "./CalendarJumps";
import { DayStepper } from "./DayStepper";

/** Days are given as "YYYY-MM-DD". */
export type CalendarProps = Pick<
  CalendarJumpsProps,
  "showToday" | "showNextAppointment" | "showNextAvailability"
> & {
  onDateChange: (day: string) => void;
  /** Today when it isn't given. */
  selectedDate?: string;
  /** One day with arrows beside it, and the month in a dialog. */
  withdraw?: boolean;
  /** Weeks from Monday on, which fold to the chosen one. */
  expandable?: boolean;
  /** With `withdraw`: the arrow also leads into the past. */
  allDate?: boolean;
  /** With `withdraw`: only shows the day. */
  disabled?: boolean;
  /** What the days hold decides how they look and where the jump buttons lead. */
  agendaItems?: Agenda;
  /** Takes the place of the usual looks. */
  markedDates?: Readonly<Record<string, DayMark>>;
  minDate?: string;
  maxDate?: string;
  borderless?: boolean;
  /** Shows the jump buttons. */
  navigable?: boolean;
};

/** Chooses the day of an appointment or a schedule. */
export function Calendar({
  onDateChange,
  selectedDate,
  withdraw = false,
  expandable = false,
  allDate = false,
  disabled = false,
  agendaItems = NO_ITEMS,
  markedDates,
  minDate,
  maxDate,
  borderless = false,
  navigable = false,
  ...shownJumps
}: CalendarProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const [isFolded, setIsFolded] = useState(false);
  const today = dayKey();
  const selected = selectedDate ?? today;
  const bounds = calendarWindow(today);

  function markOf(day: string): DayMark | undefined {
    if (markedDates) return markedDates[day];
    const mark = agendaMark(day, today, agendaItems);
    return mark?.hasDot ? { ...mark, label: t("slot_available") } : mark;
  }

  const change = (date: Date) => onDateChange(dayKey(date));
  const grid: MonthGridProps = {
    date: selected || undefined,
    setDate: change,
    minDate: minDate ?? bounds.from,
    maxDate: maxDate ?? bounds.to,
    markOf,
  };
  const jumps = navigable && (
    <>
      <Divider />
      <CalendarJumps
        {...shownJumps}
        agenda={agendaItems}
        selected={selected}
        today={today}
        onJump={onDateChange}
      />
    </>
  );

  if (withdraw) {
    return (
      <View style={[styles.box, navigable && [styles.frame, { borderColor: theme.divider }]]}>
        <DayStepper
          day={selected}
          today={today}
          grid={grid}
          hasPast={allDate}
          disabled={disabled}
          onDateChange={onDateChange}
        />
        {jumps}
      </View>
    );
  }
  return (
    <View style={[styles.box, !borderless && [styles.frame, { borderColor: theme.divider }]]}>
      <MonthGrid
        {...grid}
        {...(expandable && { minDate: undefined, isWeek: isFolded, startsOnMonday: true })}
        isInPage
        onPage={change}
      />
      {expandable && (
        <View style={styles.toggle}>
          <CollapseControl
            collapsed={isFolded}
            title={t("calendar")}
            size={20}
            onPress={() => setIsFolded(!isFolded)}
          />
        </View>
      )}
      {jumps}
    </View>
  );
}

const NO_ITEMS: Agenda = {};

const styles = StyleSheet.create({
  toggle: { alignItems: "center" },
  box: { gap: space.sm },
  frame: { borderWidth: 0.5, borderRadius: 12, padding: space.md },
});
