import dayjs, { type Dayjs } from "dayjs";
import isoWeek from "dayjs/plugin/isoWeek";
import { useEffect, useId, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { pickerInk } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { Icon } from "#/icons/Icon";
import { CALENDAR_GRIDS, type CalendarUnit, firstWeekOf } from "./calendarGrids";
import { KeyCatcher } from "./KeyCatcher";
import { focusList, listboxProps } from "./listboxProps";
import { type DayMark, MonthGridCell, NARROW_TEXT } from "./MonthGridCell";
import { useSwipe } from "./useSwipe";

dayjs.extend(isoWeek);

type Day = Date | Dayjs | string;

export interface MonthGridProps {
  /** Is marked and shown first. Without it the grid opens on today, or on the offered day that is nearest. */
  date?: Day;
  /** Where the grid opens without a date. */
  opensOn?: Day;
  setDate: (date: Date) => void;
  /** The first and the last day that are offered. */
  minDate?: Day;
  maxDate?: Day;
  /** How a day stands out, by its day key. */
  markOf?: (day: string) => DayMark | undefined;
  /** Another month or week is shown; gets the day of it that matches the one before. */
  onPage?: (date: Date) => void;
  /** Shows one week in place of the month. */
  isWeek?: boolean;
  /** Whatever the language does. */
  startsOnMonday?: boolean;
  /** Stands in a page, where the focus stays where it is. */
  isInPage?: boolean;
}

/** The days of a month. The heading leads to the months and the years, from which the way goes back to the days. */
export function MonthGrid({
  date,
  opensOn,
  setDate,
  minDate,
  maxDate,
  markOf,
  onPage,
  isWeek = false,
  startsOnMonday = false,
  isInPage = false,
}: MonthGridProps) {
  const { t, i18n } = useTranslation();
  const isNarrow = useWindowSize().width < NARROW;
  const listId = useId();
  const [opened, setOpened] = useState<"month" | "year">();
  const [reachedDay, setReachedDay] = useState(() =>
    dayjs(date ?? opensOn ?? nearestToToday(minDate, maxDate)).startOf("day"),
  );
  const [hasKeyboard, setHasKeyboard] = useState(false);

  const chosenDay = date === undefined ? undefined : dayKey(date);
  const [followedDay, setFollowedDay] = useState(chosenDay);
  if (chosenDay !== followedDay) {
    setFollowedDay(chosenDay);
    if (chosenDay) setReachedDay(dayjs(chosenDay));
  }

  // The arrow keys work at once, and Enter doesn't meet the button that clears the date.
  useEffect(() => {
    if (!isInPage) focusList(listId);
  }, [listId, isInPage]);

  const unit: CalendarUnit = opened ?? (isWeek ? "week" : "day");
  const weekUnit = startsOnMonday ? "isoWeek" : "week";
  const grid = CALENDAR_GRIDS[unit];
  const day = reachedDay.locale(i18n.language);
  const cells = grid.cells(day, weekUnit);
  const reached = cells.findIndex((cell) => cell.isSame(day, grid.of));
  const width = `${FULL_WIDTH / grid.columns}%` as const;
  const week = firstWeekOf(day, weekUnit);
  const emptyDays = unit === "day" ? day.startOf("month").diff(week[0], "day") : 0;

  const isOffered = (cell: Dayjs) =>
    !(minDate && cell.isBefore(minDate, grid.of)) && !(maxDate && cell.isAfter(maxDate, grid.of));

  function turn(direction: number) {
    const target = day.add(direction * grid.page[0], grid.page[1]);
    setReachedDay(target);
    if (!opened) onPage?.(target.toDate());
  }
  const swipe = useSwipe(turn);

  function choose(cell: Dayjs) {
    if (!isOffered(cell)) return;
    setReachedDay(cell);
    if (!opened) return setDate(cell.toDate());
    setOpened(grid.next);
    if (!grid.next) onPage?.(cell.toDate());
  }

  function handleKey(key: string) {
    const step = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -grid.columns, ArrowDown: grid.columns }[key];
    if (step) setReachedDay(day.add(step, grid.of));
    else if (key === "PageUp") turn(-1);
    else if (key === "PageDown") turn(1);
    else if (key === "Enter" || key === " ") choose(day);
    else return false;
    setHasKeyboard(true);
    return true;
  }

  const headingFor = (target: "month" | "year", text: string) => (
    <Heading
      text={text}
      isOpen={opened === target}
      onPress={() => setOpened(opened === target ? undefined : target)}
    />
  );

  return (
    <View {...swipe} style={!isWeek && styles.calendar}>
      <KeyCatcher onKey={handleKey}>
        <View style={styles.header}>
          <Arrow label={t("ui.date_picker.previous")} onPress={() => turn(-1)} isBackwards />
          <View style={styles.headings}>
            {unit !== "year" && headingFor("month", day.format("MMMM"))}
            {headingFor("year", day.format("YYYY"))}
          </View>
          <Arrow label={t("ui.date_picker.next")} onPress={() => turn(1)} />
        </View>
        {!opened && (
          <View aria-hidden style={[styles.grid, styles.weekdays]}>
            {week.map((weekday) => (
              <Typography key={weekday.day()} align="center" style={[{ width }, isNarrow && NARROW_TEXT]}>
                {weekday.format("dd")}
              </Typography>
            ))}
          </View>
        )}
        <View
          {...listboxProps({ listId, activeId: `${listId}-${reached}` })}
          aria-label={day.format(opened ? "YYYY" : "MMMM YYYY")}
          style={[styles.grid, hasKeyboard && styles.withActiveCell]}
        >
          {cells.map((cell, index) => (
            <View
              key={cell.format(grid.name)}
              style={{ width, marginLeft: index === 0 ? `${(emptyDays * FULL_WIDTH) / 7}%` : 0 }}
            >
              <MonthGridCell
                id={`${listId}-${index}`}
                text={cell.format(grid.text)}
                name={cell.format(grid.name)}
                isChosen={date !== undefined && cell.isSame(date, grid.of)}
                mark={opened ? undefined : markOf?.(dayKey(cell))}
                isToday={!opened && cell.isSame(dayjs(), "day")}
                isActive={hasKeyboard && index === reached}
                isOffered={isOffered(cell)}
                isNarrow={isNarrow}
                onPress={() => choose(cell)}
              />
            </View>
          ))}
        </View>
      </KeyCatcher>
    </View>
  );
}

function nearestToToday(minDate?: Day, maxDate?: Day) {
  const today = dayjs();
  if (maxDate && today.isAfter(maxDate)) return maxDate;
  return minDate && today.isBefore(minDate) ? minDate : today;
}

interface ArrowProps {
  label: string;
  isBackwards?: boolean;
  onPress: () => void;
}

function Arrow({ label, isBackwards = false, onPress }: ArrowProps) {
  const { isDarkMode } = useConfig();
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.arrow}>
      <Icon name="arrow-right" size={20} color={pickerInk(isDarkMode)} style={isBackwards && styles.turned} />
    </Pressable>
  );
}

function Heading({ text, isOpen, onPress }: { text: string; isOpen: boolean; onPress: () => void }) {
  const { isDarkMode } = useConfig();
  return (
    <Pressable role="button" aria-expanded={isOpen} onPress={onPress} style={styles.heading}>
      <Typography family="SEMIBOLD" style={[styles.capitalized, { color: pickerInk(isDarkMode) }]}>
        {text}
      </Typography>
    </Pressable>
  );
}

/** Below it, as on a zoomed phone, a day has no room beside its number. */
const NARROW = 300;

/** Rounded shares of the whole width would push the last day of a week into the next row. */
const FULL_WIDTH = 99.9;

const styles = StyleSheet.create({
  // Room for the longest month, so that the sheet keeps its height.
  calendar: { minHeight: 344 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingBottom: space.md,
  },
  headings: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", flexShrink: 1 },
  heading: { minHeight: 44, justifyContent: "center", paddingHorizontal: space.md },
  arrow: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  turned: { transform: [{ rotate: "180deg" }] },
  // Months and days are written small in some languages.
  capitalized: { textTransform: "capitalize" },
  weekdays: { paddingBottom: space.sm },
  grid: { flexDirection: "row", flexWrap: "wrap" },
  withActiveCell: { outlineStyle: "solid", outlineWidth: 0 },
});
