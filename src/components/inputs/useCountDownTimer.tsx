/*
 * Counts whole seconds down to zero in a small store that belongs to the calling component. Each
 * change of the count schedules the next step, so the countdown runs on by itself until zero and
 * goes on again once the restart has put in a new count. The display subscribes to the same store
 * and takes only its id and label as props.
 */
import { type ComponentType, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "zustand";
import { createStore, type StoreApi } from "zustand/vanilla";
import { elementId } from "#/components/foundation/elementId";
import { Typography } from "#/components/foundation/Typography";
import { general$ } from "#/core/stores";

const DEFAULT_SECONDS = 30;

/**
 * With `||` a 0 falls through as well: `startOf(0)` without a tenant's setting gives 30.
 */
const startOf = (seconds?: number) =>
  seconds || general$.tenantSettings.extraSettings.countDownTimerDuration.get() || DEFAULT_SECONDS;

interface TimeLeftProps {
  id?: string;
  label?: string;
}

/** A countdown of seconds, by default the tenant's: the component that shows it, what is left, and the restart. */
export function useCountDownTimer(seconds?: number) {
  const [remaining$] = useState(() => createStore<number>()(() => startOf(seconds)));
  // It reads the count itself, and so stays the same component from tick to tick.
  const [TimeLeft] = useState(
    (): ComponentType<TimeLeftProps> => (props) => <RemainingTime {...props} remaining$={remaining$} />,
  );
  const remaining = useStore(remaining$);

  useEffect(() => {
    if (remaining <= 0) return;
    const timer = setTimeout(() => remaining$.setState(remaining - 1), 1000);
    // A restart within a second also drops the pending step, which would otherwise write the old
    // count less one over the new one.
    return () => clearTimeout(timer);
  }, [remaining$, remaining]);

  const reset = () => remaining$.setState(startOf(seconds));
  return [TimeLeft, remaining, reset] as const;
}

function RemainingTime({ id, label, remaining$ }: TimeLeftProps & { remaining$: StoreApi<number> }) {
  const remaining = useStore(remaining$);
  // Minutes aren't carried into hours: 90 shows as "01:30" and 3600 as "60:00".
  return (
    <View {...elementId(id)} style={styles.row}>
      <Typography>{label} </Typography>
      <Typography family="BOLD" testID="time-value">
        {`${twoDigits(Math.floor(remaining / 60))}:${twoDigits(remaining % 60)}`}
      </Typography>
    </View>
  );
}

const twoDigits = (value: number) => String(value).padStart(2, "0");

const styles = StyleSheet.create({ row: { flexDirection: "row", justifyContent: "center" } });
