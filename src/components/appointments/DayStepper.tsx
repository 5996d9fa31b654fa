/*
 * Moves a calendar by single days with two arrows, or to a day picked from a month grid in a
 * modal. The chosen day belongs to the caller; only whether the modal is open is kept here. The
 * arrows report a day key through onDateChange, while the grid reports a Date through its own
 * setDate, so both callbacks have to lead to the same selected day.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { MonthGrid, type MonthGridProps } from "#/components/pickers/MonthGrid";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { dayKey } from "#/fhir/dates";
import { Icon } from "#/icons/Icon";
import { dayTitle } from "./dayTitle";

interface DayStepperProps {
  /** Empty while none is chosen. */
  day: string;
  today: string;
  grid: MonthGridProps;
  /** The arrow also leads before today. */
  hasPast: boolean;
  /**
   * Takes the arrows away altogether and keeps the day's name, which then no longer opens the
   * month.
   */
  disabled: boolean;
  onDateChange: (day: string) => void;
}

/** One day, arrows to the days beside it, and behind its name the whole month. */
export function DayStepper({ day, today, grid, hasPast, disabled, onDateChange }: DayStepperProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const dayText = useLocalized(dayTitle);
  const [isOpen, setIsOpen] = useState(false);

  // While no day is chosen the step counts from today, so the forward arrow leads to tomorrow.
  // Day.js carries over month ends: one day after 31 January is 1 February.
  const step = (days: number) => onDateChange(dayKey(dayjs(day || today).add(days, "day")));

  // Wraps the caller's setDate to close the modal after a choice. It is passed to MonthGrid after
  // the spread of grid, otherwise the original would win and the modal would stay open.
  function pick(date: Date) {
    grid.setDate(date);
    setIsOpen(false);
  }

  // Without hasPast the back arrow is locked as soon as day is today or earlier, by comparing the
  // keys as text. An empty day sorts before any key, so it locks the arrow too.
  return (
    <View style={styles.row}>
      {!disabled && (
        <Button
          id="ui-calendar-previousday"
          type="clear"
          icon="arrow-right"
          iconContainerStyle={styles.turned}
          aria-label={t("ui.date_picker.previous")}
          disabled={!hasPast && day <= today}
          onPress={() => step(-1)}
        />
      )}
      <SmallPressable
        id="ui-calendar-day"
        role="button"
        disabled={disabled}
        onPress={() => setIsOpen(true)}
        style={styles.label}
      >
        <Icon name="appointment" size={20} color={theme.primary} />
        <Typography aria-live="polite" family="BOLD" color="primary" align="center" style={styles.text}>
          {dayText(day, today)}
        </Typography>
      </SmallPressable>
      {!disabled && (
        <Button
          id="ui-calendar-nextday"
          type="clear"
          icon="arrow-right"
          aria-label={t("ui.date_picker.next")}
          onPress={() => step(1)}
        />
      )}
      <Modal show={isOpen} setShow={setIsOpen} size="sm" title={t("calendar")}>
        <MonthGrid {...grid} setDate={pick} />
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.sm },
  label: {
    flex: 1,
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.sm,
  },
  text: { flexShrink: 1 },
  turned: { transform: [{ rotate: "180deg" }] },
});
