/*
 * Shows up to three buttons that move the calendar to another day. Each one works out its target
 * day when pressed and reports it through onJump; the selected day itself is held by the caller,
 * who passes it back in as selected. The searches go through nextDayWith, which looks at the items
 * in the agenda and not at how the calendar marks its days.
 */
import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { type Agenda, nextDayWith } from "./agenda";

export interface CalendarJumpsProps {
  showToday?: boolean;
  showNextAppointment?: boolean;
  showNextAvailability?: boolean;
  agenda: Agenda;
  /**
   * A day key, compared as text with those that dayKey makes, so it needs the same format.
   */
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
    // The search wraps around. With appointments on the 12th and the 20th, the 12th selected leads
    // to the 20th, and the 20th selected leads back to the 12th. Days before today don't count,
    // and if none is left the press does nothing.
    const day = nextDayWith(type, agenda, selected, today);
    if (day) onJump(day);
  }

  // Hidden buttons are filtered out before the positions are counted, so a divider stands only
  // between two visible ones. With today hidden, the next appointment gets place 0 and no line
  // before it.
  const jumps: (ButtonProps & { isShown: boolean })[] = [
    {
      isShown: showToday,
      id: "ui-calendar-today",
      icon: "arrow-right-long",
      iconContainerStyle: styles.upwards,
      title: t("today"),
      // Needs no search: today is a valid target even when the agenda holds nothing for it.
      onPress: () => onJump(today),
    },
    {
      isShown: showNextAppointment,
      id: "ui-calendar-nextappointment",
      icon: "export-square",
      title: t("next_appointment"),
      onPress: () => jumpTo("Appointment"),
    },
    {
      isShown: showNextAvailability,
      id: "ui-calendar-nextavailability",
      icon: "export-square",
      title: t("next_availability"),
      onPress: () => jumpTo("Slot"),
    },
  ];
  return (
    <View style={styles.row}>
      {jumps
        .filter(({ isShown }) => isShown)
        .map(({ isShown: _, ...button }, place) => (
          <Fragment key={button.id}>
            {place > 0 && <Divider vertical />}
            <Button
              {...button}
              type="clear"
              color="secondary"
              size={isLarge ? "md" : "sm"}
              containerStyle={styles.button}
            />
          </Fragment>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  button: { flex: 1 },
  upwards: { transform: [{ rotate: "-90deg" }] },
});
