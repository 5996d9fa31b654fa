/*
 * Draws the all-day switch and the start and end fields for one day out of a weekly list of
 * opening hours. The component keeps no copy of the hours: an edit builds a new list for the whole
 * week and hands it to onSave, and the values drawn here change when the caller passes a new list
 * in. Entries are addressed by their place in the full list, so the same number serves the row
 * keys, the field ids and the lookup of the entry to change.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Switch } from "#/components/inputs/Switch";
import { TimeInput } from "#/components/inputs/TimeInput";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { type Day, isOpenOn, type OperatingHoursEntry, withDayOf } from "./openingDays";

interface TimeSlotInputsProps {
  id: string;
  /**
   * The whole week, including entries of other days, which have to survive an edit of this one.
   */
  operatingHours: OperatingHoursEntry[];
  day: Day;
  /**
   * Gets the complete new list for the week rather than the slots of this day; its result is
   * ignored.
   */
  onSave: (operatingHours: OperatingHoursEntry[]) => unknown;
}

/** The time slots of an open day among those of the week. */
export function TimeSlotInputs({ id, operatingHours, day, onSave }: TimeSlotInputsProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // Filters without losing the place in the week's list. If the first of three entries is open on
  // Monday and the other two on Tuesday, Tuesday's slots carry places 1 and 2, while their
  // position among the rows is 0 and 1.
  const slots = operatingHours.flatMap((entry, place) => (isOpenOn(entry, day) ? [{ entry, place }] : []));
  // A single all-day entry is enough to hide the time fields of the day, even if another entry has
  // times.
  const isAllDay = slots.some(({ entry }) => entry.allDay);

  // The callback overwrites just the flag, so the opening and closing times stay in the entry it
  // returns.
  const setAllDay = (allDay: boolean) =>
    onSave(withDayOf(operatingHours, day, (entry) => ({ ...entry, allDay })));
  // Merges one time into one entry: a new openingTime for place 2 leaves its closingTime and the
  // entries at other places as they were. `changed` must be a place in the week's list, not a row
  // position.
  const setTime = (changed: number, time: Partial<OperatingHoursEntry>) =>
    onSave(
      withDayOf(operatingHours, day, (entry, place) => (place === changed ? { ...entry, ...time } : entry)),
    );

  // The add button sits in the last row, so a day without slots shows the switch alone. A new slot
  // starts with its day and no times, and goes to the end of the list so that the places of
  // existing entries don't shift.
  return (
    <View style={styles.slots}>
      <Switch
        id={`${id}-allday`}
        label={t("ui.operating_hours.all_day")}
        checked={isAllDay}
        onChange={setAllDay}
      />
      {!isAllDay &&
        slots.map(({ entry, place }, position) => (
          <View key={place} style={[styles.slot, isLarge && styles.sideBySide]}>
            <View style={[styles.times, isLarge && styles.wideTimes]}>
              <TimeInput
                normal
                id={`${id}-slot-${place}-start`}
                name={`slot_${place}_start`}
                placeholder={t("ui.operating_hours.start")}
                value={entry.openingTime}
                onChange={(openingTime) => setTime(place, { openingTime })}
                style={isLarge && styles.time}
              />
              <TimeInput
                normal
                id={`${id}-slot-${place}-end`}
                name={`slot_${place}_end`}
                placeholder={t("ui.operating_hours.end")}
                value={entry.closingTime}
                onChange={(closingTime) => setTime(place, { closingTime })}
                style={isLarge && styles.time}
              />
            </View>
            <View style={styles.add}>
              {position === slots.length - 1 && (
                <Button
                  id={`${id}-slot-add`}
                  type="outline"
                  color="secondary"
                  icon="add-circle"
                  onPress={() => onSave([...operatingHours, { daysOfWeek: [day] }])}
                />
              )}
            </View>
          </View>
        ))}
    </View>
  );
}

/**
 * The 40 wide column is kept in rows without a button too, so that the time fields of all rows
 * line up.
 */
const styles = StyleSheet.create({
  slots: { width: "100%", gap: space.md },
  // On a phone a time needs the whole column.
  slot: { gap: space.sm },
  times: { gap: space.sm },
  sideBySide: { flexDirection: "row", alignItems: "center" },
  wideTimes: { flexDirection: "row", flex: 1 },
  time: { flex: 1 },
  add: { width: 40 },
});
