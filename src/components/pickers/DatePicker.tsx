import dayjs from "dayjs";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { BottomSheet } from "#/components/overlays/BottomSheet";
import { escapeOnly } from "#/components/overlays/escapeOnly";
import { MonthGrid, type MonthGridProps } from "./MonthGrid";
import { TimeColumns } from "./TimeColumns";

export interface DatePickerProps extends MonthGridProps {
  show: boolean;
  /** Called with false when the user presses beside the sheet. */
  setShow: (show: boolean) => void;
  /** Offers hours and minutes too. */
  timePicker?: boolean;
  /** Offers them without a calendar; a pressed minute closes the sheet. */
  timeOnly?: boolean;
  /** Shows a button that clears the date. */
  onClear?: () => void;
  placeholder?: string;
}

/** A calendar in a bottom sheet. Its caller closes it after a choice, or leaves it open. */
export function DatePicker({
  show,
  setShow,
  date,
  setDate,
  timePicker = false,
  timeOnly = false,
  onClear,
  placeholder,
  ...limits
}: DatePickerProps) {
  const { t } = useTranslation();
  const styles = useInputStyles();
  const close = () => setShow(false);
  const moment = dayjs(date);
  const hasTime = timePicker || timeOnly;

  /** What is marked counts, also where the user has left it as proposed. */
  function finish() {
    setDate(moment.toDate());
    close();
  }

  const pickDay = (day: Date) =>
    setDate(timePicker ? dayjs(day).hour(moment.hour()).minute(moment.minute()).toDate() : day);

  return (
    <BottomSheet
      show={show}
      onDismiss={close}
      onBack={escapeOnly(close)}
      label={placeholder}
      style={layout.sheet}
    >
      <View style={layout.titleRow}>
        <Typography role="heading" style={[styles.modalTitle, layout.title]}>
          {placeholder}
        </Typography>
        {onClear && (
          <Button
            id="ui-datepicker-clear"
            type="clear"
            size="sm"
            color="warning"
            title={t("clear")}
            onPress={onClear}
          />
        )}
      </View>
      <ScrollView style={layout.fitting} contentContainerStyle={layout.content}>
        {!timeOnly && <MonthGrid {...limits} date={date} setDate={pickDay} />}
        {hasTime && (
          <TimeColumns date={moment.toDate()} setDate={setDate} onDone={timeOnly ? close : undefined} />
        )}
      </ScrollView>
      {hasTime && <Button id="ui-datepicker-done" color="secondary" title={t("done")} onPress={finish} />}
    </BottomSheet>
  );
}

const layout = StyleSheet.create({
  sheet: { height: "auto", maxHeight: "100%", width: "100%", maxWidth: 480, alignSelf: "center" },
  titleRow: { flexDirection: "row", alignItems: "center", gap: space.md },
  title: { flex: 1 },
  // A low window, such as a phone held sideways, scrolls.
  fitting: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.md },
});
