/*
 * Lets the user set the time of a date in two columns, one for hours and one for minutes. Each
 * choice is applied to the given date and handed to setDate, and the parent must pass the result
 * back for the columns to show it. Pressing an hour leaves the input open, while pressing a minute
 * also calls onDone.
 */
import dayjs from "dayjs";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { countTo, TimeColumn } from "./TimeColumn";

interface TimeColumnsProps {
  date: Date;
  /** Gets the same day at the chosen time. */
  setDate: (date: Date) => void;
  /** A minute was pressed, or Enter: the time is complete. */
  onDone?: () => void;
}

/** Hours and minutes beside each other. */
export function TimeColumns({ date, setDate, onDone }: TimeColumnsProps) {
  const { t } = useTranslation();
  // Drops seconds and milliseconds, so that whatever is chosen falls on a whole minute.
  const time = dayjs(date).startOf("minute");
  // Without onDone there is nothing to complete, and Enter gets no handler.
  const takeShown =
    onDone &&
    (() => {
      // The shown time may never have been reported if the user changed nothing, so Enter hands it
      // over before it ends the input.
      setDate(time.toDate());
      onDone();
    });
  return (
    <View style={styles.columns}>
      <TimeColumn
        label={t("ui.date_picker.hours")}
        values={HOURS}
        chosen={time.hour()}
        onChoose={(hour) => setDate(time.hour(hour).toDate())}
        onEnter={takeShown}
      />
      <Typography size="xl" aria-hidden>
        :
      </Typography>
      <TimeColumn
        label={t("ui.date_picker.minutes")}
        values={MINUTES}
        chosen={time.minute()}
        onChoose={(minute) => setDate(time.minute(minute).toDate())}
        onPress={onDone}
        onEnter={takeShown}
      />
    </View>
  );
}

const HOURS = countTo(24);
const MINUTES = countTo(60);

const styles = StyleSheet.create({
  columns: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.md },
});
