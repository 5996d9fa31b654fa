/*
 * Wraps the date picker for choosing a single day and gives it the tenant's colours and the
 * client's language. A chosen date travels from the picker through handleChange to the newest
 * setDate, which a ref holds so that the handler itself never changes. Colours are worked out once
 * per render and shared by the day, month and year views.
 */
import dayjs from "dayjs";
import { useCallback, useLayoutEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import DateTimePicker, { type DateType } from "react-native-ui-datepicker";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import type { CalendarProps } from "./DatePicker";
import { pickerInk } from "./inputStyles";

/** The calendar itself, in the colours of the tenant. */
export function Calendar({ date, setDate, minDate, maxDate }: CalendarProps) {
  // Sets the locale and also looks up the first day of the week in dayjs.Ls; a language without an
  // entry there leaves that day undefined.
  const { language } = useClient();
  const { theme, getColor, isDarkMode } = useConfig();
  const latestSetDate = useRef(setDate);
  // Without a dependency list this runs after every render that is committed, so the ref can't
  // keep a setDate from an earlier render.
  useLayoutEffect(() => {
    latestSetDate.current = setDate;
  });
  // The calendar goes back to the chosen month whenever it gets another function.
  const handleChange = useCallback((change: { date: DateType }) => {
    // A change without a date is dropped, so setDate never receives an empty value from here.
    if (change.date) latestSetDate.current(change.date as Date);
  }, []);

  const ink = pickerInk(isDarkMode);
  // For the weekdays, which stand outside the cells and so need a light colour in dark mode.
  const text = { color: getColor("black", "white"), fontFamily: "REGULAR", fontSize: 18 };
  const heading = { color: ink, fontFamily: "SEMIBOLD", fontSize: 18 };
  // In dark mode the cells are filled with theme.white, which is why their labels ask for black
  // without a light alternative.
  const cell = isDarkMode ? { backgroundColor: theme.white } : {};
  const cellText = { ...text, color: getColor("black") };
  const chosen = { backgroundColor: theme.secondary };
  const chosenText = { color: theme.white, fontFamily: "SEMIBOLD", fontSize: 18 };
  // One icon serves both directions: the button for the previous month turns it by 180 degrees.
  const arrow = <Icon name="arrow-right" size={20} color={ink} />;

  return (
    <DateTimePicker
      mode="single"
      locale={language}
      firstDayOfWeek={dayjs.Ls[language ?? ""]?.weekStart}
      date={date}
      minDate={minDate}
      maxDate={maxDate}
      onChange={handleChange}
      components={{
        IconPrev: <Icon name="arrow-right" size={20} color={ink} style={styles.turned} />,
        IconNext: arrow,
      }}
      styles={{
        month_selector_label: heading,
        year_selector_label: heading,
        button_prev: styles.arrow,
        button_next: styles.arrow,
        weekday_label: text,
        day: { ...styles.day, ...cell },
        day_label: cellText,
        month: { ...styles.cell, ...cell },
        month_label: cellText,
        year: { ...styles.cell, ...cell },
        year_label: cellText,
        today: { borderWidth: 1, borderColor: theme.secondary },
        today_label: { color: theme.secondary, fontFamily: "SEMIBOLD" },
        selected: chosen,
        selected_label: chosenText,
        selected_month: chosen,
        selected_month_label: chosenText,
        selected_year: chosen,
        selected_year_label: chosenText,
        disabled: styles.disabled,
      }}
    />
  );
}

const styles = StyleSheet.create({
  arrow: { padding: 10 },
  turned: { transform: [{ rotate: "180deg" }] },
  day: { margin: 2, borderRadius: 8 },
  cell: { borderRadius: 8 },
  disabled: { opacity: 0.35 },
});
