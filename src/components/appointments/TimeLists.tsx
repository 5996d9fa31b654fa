/*
 * Shows columns for hours, minutes and, on a 12-hour clock, the half of the day. Moving through a
 * column with the keys only changes what is highlighted; a press or Enter reports the value
 * through onPick as a partial change that the caller merges into the picked time.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { countTo, TimeColumn } from "#/components/pickers/TimeColumn";
import type { ClockMode, PickedTime } from "./clock";

interface TimeListsProps {
  mode: ClockMode;
  picked: PickedTime;
  onPick: (change: Partial<PickedTime>) => void;
}

/**
 * A 12-hour clock begins with 12, so it takes the place of the first value. The first entry is
 * also highlighted while no hour is picked.
 */
const HOURS = { "24hr": countTo(24), "12hr": [12, ...countTo(12).slice(1)] };
const MINUTES = countTo(60);
const PERIODS = ["AM", "PM"] as const;

export function TimeLists({ mode, picked, onPick }: TimeListsProps) {
  const { t } = useTranslation();
  const hours = HOURS[mode];
  // Who goes on to the minutes means the hour that the keys have led to.
  const [reachedHour, setReachedHour] = useState(picked.hour);
  // An hour reached by keys travels with the minute: with 9 reached, choosing 30 reports hour 9
  // and minute 30 together. If no hour was picked or reached, the minute goes alone and the hour
  // stays open.
  return (
    <View style={styles.lists}>
      <PickedColumn
        label={t("ui.date_picker.hours")}
        values={hours}
        picked={picked.hour ?? hours[0]}
        onReach={setReachedHour}
        onPick={(hour) => onPick({ hour })}
      />
      <PickedColumn
        label={t("ui.date_picker.minutes")}
        values={MINUTES}
        picked={picked.minute ?? 0}
        onPick={(minute) => onPick(reachedHour === undefined ? { minute } : { hour: reachedHour, minute })}
      />
      {mode === "12hr" && (
        <PickedColumn
          label={`${t("AM")}, ${t("PM")}`}
          values={[0, 1]}
          textOf={(place) => t(PERIODS[place])}
          picked={PERIODS.indexOf(picked.period)}
          onPick={(place) => onPick({ period: PERIODS[place] })}
        />
      )}
    </View>
  );
}

interface PickedColumnProps {
  label: string;
  values: readonly number[];
  textOf?: (value: number) => string;
  picked: number;
  onReach?: (value: number) => void;
  onPick: (value: number) => void;
}

/** The arrow keys only lead through the list: a picked value can close it. */
function PickedColumn({ picked, onReach, onPick, ...column }: PickedColumnProps) {
  // Starts at the picked value and then follows the keys, so Enter reports the highlighted value
  // and not the one picked before.
  const [reached, setReached] = useState(picked);

  function reach(value: number) {
    setReached(value);
    onReach?.(value);
  }

  return (
    <TimeColumn
      {...column}
      chosen={reached}
      onChoose={reach}
      onPress={onPick}
      onEnter={() => onPick(reached)}
    />
  );
}

const styles = StyleSheet.create({
  lists: { flexDirection: "row", justifyContent: "center", gap: space.md },
});
