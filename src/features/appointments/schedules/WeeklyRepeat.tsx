/*
 * Draws the part of the schedule form that repeats times weekly: a switch and, while it is on, the
 * weekdays, a number of repeats and an end date. The switch and the two inputs are bound to the
 * form through `control`. The weekdays are one list of labels, read from the form and written back
 * through `setWeekDays`.
 */
import type { Control } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Switch } from "#/components/inputs/Switch";
import { DateInput } from "#/components/pickers/DateInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { type ScheduleGenerationInput, scheduleWeekdays, type Weekday } from "./scheduleGeneration";

interface WeeklyRepeatProps {
  control: Control<ScheduleGenerationInput, unknown, ScheduleGenerationInput>;
  /**
   * Gets the complete new list, not the day that was pressed, and has to write it to `weekDays` in
   * the same form as `control`; otherwise the buttons would not change.
   */
  setWeekDays: (labels: Weekday[]) => void;
}

/** Whether the times are offered every week, on which days and until when. */
export function WeeklyRepeat({ control, setWeekDays }: WeeklyRepeatProps) {
  const { t } = useTranslation();
  // Switching the repeat off hides the days but does not clear them here, so whoever reads
  // `weekDays` has to look at `frequency` first.
  const isRepeated = useFormValue(control, "frequency");
  const chosen = useFormValue(control, "weekDays");
  const dateText = useLocalized(formatDate);
  // Builds a new list and leaves the old one as it was. With Monday and Friday chosen, pressing
  // Friday leaves Monday, while pressing Wednesday gives Monday, Friday, Wednesday: the order is
  // that of pressing, not of the week.
  const toggle = (label: Weekday) =>
    setWeekDays(chosen.includes(label) ? chosen.filter((one) => one !== label) : [...chosen, label]);

  return (
    <>
      <FormField
        control={control}
        name="frequency"
        input={Switch}
        id="appointments-schedule-repeat"
        label={
          isRepeated
            ? t("feature_appointment.appointment_schedule_form.repeat_frequency.weekly_repeat")
            : t("feature_appointment.appointment_schedule_form.repeat_frequency.no_repeat")
        }
      />
      {isRepeated && (
        <>
          <Typography id="appointments-schedule-weekdays" family="MEDIUM">
            {t("feature_appointment.appointment_schedule_form.days_of_week")}
          </Typography>
          <View
            role="group"
            aria-label={t("feature_appointment.appointment_schedule_form.days_of_week")}
            style={styles.days}
          >
            {scheduleWeekdays.map((label, index) => {
              // Drives look and `aria-pressed` together, so that the choice is not told by colour
              // alone.
              const isChosen = chosen.includes(label);
              // The title comes from a real date, so the day's name follows the language while the
              // form keeps the label. Index 0 gives 2024-01-01, a Monday, and index 6 gives
              // 2024-01-07, a Sunday; `scheduleWeekdays` therefore has to start with Monday and
              // run in order, or buttons would name the wrong day.
              return (
                <Button
                  key={label}
                  // The 1st of that month was a Monday.
                  title={dateText(`2024-01-0${index + 1}`, "ddd")}
                  type={isChosen ? "solid" : "outline"}
                  color={isChosen ? "secondary" : "primary"}
                  aria-pressed={isChosen}
                  onPress={() => toggle(label)}
                />
              );
            })}
          </View>
          <FieldRow>
            <FormField
              control={control}
              name="numberOfRepeat"
              input={NumberInput}
              id="appointments-schedule-count"
              label={t("feature_appointment.appointment_schedule_form.number_of_repeat.label")}
            />
            <FormField
              control={control}
              name="endDate"
              input={DateInput}
              id="appointments-schedule-end"
              label={t("end")}
              placeholder={t("feature_appointment.appointment_schedule_form.custom_end_date.placeholder")}
            />
          </FieldRow>
        </>
      )}
    </>
  );
}

/**
 * Wrapping lets the row of days break on a narrow window.
 */
const styles = StyleSheet.create({ days: { flexDirection: "row", flexWrap: "wrap", gap: space.sm } });
