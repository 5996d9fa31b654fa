/*
 * Draws one half hour of the day grid: a label, a colored area to press for a booking, and the
 * entries that belong to it. What the row contains and whether it is current or disabled is
 * already decided in `row`; this component turns that into colors and controls. Pressing the free
 * area calls `onAdd` with the row's times and date, while the entries get the same set of actions
 * for themselves.
 */
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { type AgendaActions, AgendaEntry } from "#/components/appointments/AgendaEntry";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { Tooltip } from "#/components/overlays/Tooltip";
import { useConfig } from "#/core/hooks/useConfig";
import type { DayRow } from "./dayRows";

interface HourRowProps extends AgendaActions {
  row: DayRow;
  /** "YYYY-MM-DD" */
  date: string;
  isPastDay: boolean;
}

/** Half an hour: its appointments and free times, and around them a place to press for a new one. */
export function HourRow({ row, date, isPastDay, ...actions }: HourRowProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { start, end, label, isCurrent, isDisabled, isSlotStart, isDayWithItems, items } = row;
  const secondary = tint(getColor("secondary"), "20");
  // Marks a day from today on that has no entries at all, not just an empty half hour. Its labels
  // and borders take the warning color.
  const isEmptyDay = !isPastDay && !isDayWithItems;

  // The order decides when several conditions hold: a past day has no color, then the current half
  // hour wins over the start of a slot, and the warning tint comes last. A current row on an empty
  // day is therefore primary, though its border stays in the warning color.
  function background() {
    if (isPastDay) return undefined;
    if (isCurrent) return tint(getColor("primary", "black"), "20");
    if (isSlotStart) return secondary;
    return isDayWithItems ? undefined : tint(getColor("warning"), "15");
  }

  // The booking area fills the half hour and comes before the entries, so these lie on top and
  // receive their own presses. A disabled row has an image with a tooltip in its place, which
  // leaves nothing to press for booking.
  return (
    <View style={styles.row}>
      <Typography
        size="sm"
        family={isCurrent && !isPastDay ? "BOLD" : "REGULAR"}
        color={isEmptyDay ? "warning" : undefined}
        style={styles.label}
      >
        {label}
      </Typography>
      <View
        style={[
          styles.half,
          {
            backgroundColor: background(),
            borderBottomColor: isEmptyDay ? getColor("warning") : getColor("divider"),
          },
        ]}
      >
        {isDisabled ? (
          <Tooltip text={t("time_past")} containerStyle={StyleSheet.absoluteFill}>
            <View role="img" aria-label={`${label}: ${t("time_past")}`} style={styles.filling} />
          </Tooltip>
        ) : (
          <Pressable
            id={`appointments-day-${start}`}
            role="button"
            aria-label={`${t("book")}: ${label}`}
            onPress={() => actions.onAdd({ slot: { start, end }, date })}
            style={({ pressed }) => [StyleSheet.absoluteFill, pressed && { backgroundColor: secondary }]}
          />
        )}
        {items.length > 0 && (
          <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.cards}>
            {items.map((item) => (
              <AgendaEntry
                key={`${item.resourceType}/${item.id}/${item.start}`}
                {...actions}
                item={item}
                horizontalDisplay
              />
            ))}
          </ScrollView>
        )}
      </View>
    </View>
  );
}

/**
 * The strip is only as wide as its cards, up to the full width, so the space beside them still
 * reaches the booking area. Beyond that width the cards scroll sideways.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  label: { width: 76 },
  half: { flex: 1, minWidth: 0, minHeight: 140, borderBottomWidth: 1 },
  filling: { flex: 1 },
  strip: { flexGrow: 0, alignSelf: "flex-start", maxWidth: "100%" },
  cards: { gap: space.md, padding: space.sm, alignItems: "flex-start" },
});
