/*
 * Edits a list of times, with a button that appends an empty one and a row for each entry.
 * `useEditedList` holds the list or passes it on to the parent, and all changes go through its
 * functions. A row reports a single changed field, which the section merges into that entry before
 * replacing it.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldError } from "#/components/foundation/FieldError";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useEditedList } from "#/components/foundation/useEditedList";
import { TimeSlotInput } from "./TimeSlotInput";
import { NO_TIME, type TimeSlot } from "./timeSlot";

interface AppointmentTimeSlotSectionProps {
  timeSlots?: TimeSlot[];
  /** Without it the section keeps the list itself. */
  setTimeSlots?: (timeSlots: TimeSlot[]) => void;
  error?: string;
}

/**
 * A constant, so that the default list is the same array on each render; a literal among the
 * parameters would be a new one every time.
 */
const ONE_EMPTY = [NO_TIME];

/** The times of one day at which a doctor can be seen. */
export function AppointmentTimeSlotSection({
  timeSlots = ONE_EMPTY,
  setTimeSlots,
  error,
}: AppointmentTimeSlotSectionProps) {
  const { t } = useTranslation();
  const inputStyles = useInputStyles();
  // `keys` runs parallel to `list`, so React matches rows by key and not by place when one in the
  // middle is removed. Adding spreads `NO_TIME` into a new object, so that entries don't share
  // one.
  const { list, keys, change, replace, remove } = useEditedList({ list: timeSlots, setList: setTimeSlots });

  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Typography role="heading" family="MEDIUM" color="primary">
          {t("timeslot")}
        </Typography>
        <Button
          id="ui-appointmenttimeslotsection-add"
          type="outline"
          color="secondary"
          icon="add-circle"
          title={t("ui.list_wrapper.add")}
          onPress={() => change([...list, { ...NO_TIME }])}
        />
      </View>
      {list.map((item, index) => (
        <RenderTimeSlot
          key={keys[index]}
          item={item}
          index={index}
          onDelete={() => remove(index)}
          onUpdate={(field, time) => replace(index, { ...item, [field]: time })}
        />
      ))}
      <FieldError error={error} style={inputStyles.error} />
    </View>
  );
}

interface RenderTimeSlotProps {
  item: TimeSlot;
  /**
   * Place in the list. At 0 the delete button is disabled, so a list that has a row can't be
   * emptied from here.
   */
  index: number;
  onDelete: () => void;
  /**
   * Passes one field at a time. With "start" and "09:30", a row that started at "09:00" gets the
   * new start and keeps its other values.
   */
  onUpdate: (field: keyof TimeSlot, time: string) => void;
}

/** One of the times. The first always stays. */
export function RenderTimeSlot({ item, index, onDelete, onUpdate }: RenderTimeSlotProps) {
  // Built from the place: the second row gets "ui-appointmenttimeslotsection-1" and its button the
  // same with "-delete". Rows after a removed one therefore change their ids.
  const id = `ui-appointmenttimeslotsection-${index}`;
  return (
    <View style={styles.row}>
      <View style={styles.input}>
        <TimeSlotInput id={id} item={item} onUpdate={onUpdate} />
      </View>
      <Button
        id={`${id}-delete`}
        type="clear"
        color="warning"
        icon="delete"
        disabled={index === 0}
        onPress={onDelete}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.md },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  row: { flexDirection: "row", alignItems: "center", gap: space.sm },
  input: { flex: 1 },
});
