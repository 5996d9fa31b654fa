import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { type Agenda, nextDayWith } from "./agenda";

export interface CalendarJumpsProps {
  showToday?: boolean;
  showNextAppointment?: boolean;
  showNextAvailability?: boolean;
  agenda: Agenda;
  selected: string;
  today: string;
  onJump: (day: string) => void;
}

/** Buttons that lead to today, and to the next day with an appointment or a free time. */
export function CalendarJumps({
  showToday = false,
  showNextAppointment = false,
  showNextAvailability = false,
  agenda,
  selected,
  today,
  onJump,
}: CalendarJumpsProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();

  function jumpTo(type: "Appointment" | "Slot") {
    const day = nextDayWith(type, agenda, selected, today);
    if (day) onJump(day);
  }

  const look: Partial<ButtonProps> = {
    type: "clear",
    color: "secondary",
    size: isLarge ? "md" : "sm",
    containerStyle: styles.button,
  };
  return (
    <View style={styles.row}>
      {showToday && (
        <Button
          {...look}
          id="ui-calendar-today"
          icon="arrow-right-long"
          iconContainerStyle={styles.upwards}
          title={t("today")}
          onPress={() => onJump(today)}
        />
      )}
      {showNextAppointment && (
        <Button
          {...look}
          id="ui-calendar-nextappointment"
          icon="export-square"
          title={t("next_appointment")}
          onPress={() => jumpTo("Appointment")}
        />
      )}
      {showNextAvailability && (
        <Button
          {...look}
          id="ui-calendar-nextavailability"
          icon="export-square"
          title={t("next_availability")}
          onPress={() => jumpTo("Slot")}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  button: { flex: 1 },
  upwards: { transform: [{ rotate: "-90deg" }] },
});
