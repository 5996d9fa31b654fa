/*
 * Edits a start and an end through two time pickers, or only shows them on a card when cardDisplay
 * is set. The values stay with the caller: each picker reports its own field through onUpdate, and
 * the new times return as item. Below the pickers stands one line for errors, in which an end that
 * doesn't follow the start takes precedence over the caller's message.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { FieldError } from "#/components/foundation/FieldError";
import { ItemCard } from "#/components/foundation/ItemCard";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { AppointmentTimePicker } from "./AppointmentTimePicker";
import { NOT_PICKED, timeText } from "./clock";
import { endsAfterStart, type TimeSlot } from "./timeSlot";

interface TimeSlotInputProps {
  id?: string;
  item?: TimeSlot;
  onUpdate?: (field: keyof TimeSlot, time: string) => void;
  error?: string;
  disabled?: boolean;
  /** Only shows the times, */
  cardDisplay?: boolean;
  /** under this title. */
  cardLabel?: string;
}

/**
 * Turns "09:30:00" into "09:30" for the picker and leaves "09:30" as it is.
 */
const withoutSeconds = (time: string) => time.split(":").slice(0, 2).join(":");

/** A start and an end within one day. */
export function TimeSlotInput({
  id = "ui-timeslotinput",
  item,
  onUpdate,
  error,
  disabled,
  cardDisplay = false,
  cardLabel,
}: TimeSlotInputProps) {
  const { t } = useTranslation();
  const inputStyles = useInputStyles();
  if (cardDisplay) return <TimeSlotCard id={id} item={item} label={cardLabel} />;

  // Judged only when both times are there, so no error appears while the user has filled in just
  // one of them.
  const isReversed = item?.start && item.end && !endsAfterStart(item);
  // The field name serves as the key into item, as the argument of onUpdate and as the end of the
  // id, so the default id gives "ui-timeslotinput-start" and "ui-timeslotinput-end".
  const picker = (field: keyof TimeSlot, label: string) => (
    <View style={styles.half}>
      <AppointmentTimePicker
        id={`${id}-${field}`}
        label={label}
        defaultValue={item?.[field] ? withoutSeconds(item[field]) : undefined}
        disabled={disabled}
        onTimeChange={(time) => onUpdate?.(field, timeText(time))}
      />
    </View>
  );
  return (
    <View>
      <View style={styles.row}>
        {picker("start", t("ui.timeslot_input.start"))}
        {picker("end", t("ui.timeslot_input.end"))}
      </View>
      <FieldError
        error={isReversed ? t("ui.timeslot_input.end_before_start") : error}
        style={inputStyles.error}
      />
    </View>
  );
}

/**
 * Each time has its own placeholder, so a start without an end is still shown. An empty text
 * counts as not picked, just like a missing one.
 */
function TimeSlotCard({ id, item, label }: { id: string; item?: TimeSlot; label?: string }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  return (
    <ItemCard id={id} isPressable={false}>
      {label ? <Typography color="primary">{label}</Typography> : null}
      <View style={styles.times}>
        <Icon name="clock" size={20} color={theme.primary} />
        <Typography>{item?.start || NOT_PICKED}</Typography>
        <Typography family="SEMIBOLD">{t("to").toLowerCase()}</Typography>
        <Typography>{item?.end || NOT_PICKED}</Typography>
      </View>
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: space.md },
  half: { flex: 1 },
  times: { flexDirection: "row", alignItems: "center", gap: space.md },
});
