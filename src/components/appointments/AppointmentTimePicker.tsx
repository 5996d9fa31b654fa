/*
 * Shows a time in a pressable field and opens lists from which its parts are picked. Picks gather
 * in local state, and `clockTime` decides whether they make up a complete time, which is then
 * reported to the parent. The parent may hand a time back through `defaultValue`; one that differs
 * from a complete pick replaces it. The lists sit in a panel beside the field or in a sheet,
 * depending on the window size.
 */
import { type ReactNode, type RefObject, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FieldError } from "#/components/foundation/FieldError";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AnchoredPanel } from "#/components/overlays/AnchoredPanel";
import { BottomSheet } from "#/components/overlays/BottomSheet";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Icon } from "#/icons/Icon";
import {
  type ClockMode,
  clockTime,
  NOT_PICKED,
  type PickedTime,
  pickedText,
  type ReportedTime,
} from "./clock";
import { TimeLists } from "./TimeLists";

interface AppointmentTimePickerProps {
  id?: string;
  mode?: ClockMode;
  label?: string;
  /** Shown until a time is picked. */
  defaultValue?: string;
  error?: string;
  disabled?: boolean;
  onTimeChange?: (time: ReportedTime) => void;
}

/** Picks one time of day; it is reported once it has an hour and a minute. */
export function AppointmentTimePicker({
  id,
  mode = "24hr",
  label,
  defaultValue = NOT_PICKED,
  error,
  disabled = false,
  onTimeChange,
}: AppointmentTimePickerProps) {
  const { theme } = useConfig();
  const inputStyles = useInputStyles();
  // The panel is placed against this view. Its `collapsable={false}` keeps Android from flattening
  // it out of the native tree, where it couldn't be measured.
  const field = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Starts with a period but no hour or minute, so nothing counts as picked yet and `defaultValue`
  // is shown.
  const [picked, setPicked] = useState<PickedTime>({ period: "AM" });
  const close = () => setIsOpen(false);

  // A time that comes from elsewhere, such as a pressed free slot, takes the place of the picked one.
  const [followed, setFollowed] = useState(defaultValue);
  // Setting state while rendering makes React render again at once with the new state, before
  // anything outdated is shown. Storing the new value in `followed` ends the condition; without
  // that it would loop.
  if (followed !== defaultValue) {
    setFollowed(defaultValue);
    const time = clockTime(picked, mode);
    // A reported time that comes back unchanged as `defaultValue` keeps the pick. A different one
    // drops the hour and minute but keeps the period, so the text falls back to the new default.
    // An unfinished pick stays as it is.
    if (time && time.text !== defaultValue) setPicked({ period: picked.period });
  }

  // Works on `next`, since `picked` keeps its old value until the next render. Picking an hour
  // first reports nothing and leaves the lists open; the minute then completes the time, reports
  // it and closes. Changing only the hour later reports and closes at once, because the minute is
  // still there.
  function pick(change: Partial<PickedTime>) {
    const next = { ...picked, ...change };
    setPicked(next);
    const time = clockTime(next, mode);
    if (!time) return;
    onTimeChange?.(time.reported);
    // A change of period is reported too, but leaves the lists open so that the hour or minute can
    // still be adjusted.
    if (!change.period) close();
  }

  const text = pickedText(picked) ?? defaultValue;
  return (
    <View style={styles.filling}>
      <View ref={field} collapsable={false} style={styles.filling}>
        <SmallPressable
          id={id}
          role="button"
          aria-label={[label, text].filter(Boolean).join(": ")}
          aria-expanded={isOpen}
          disabled={disabled}
          onPress={() => setIsOpen(true)}
          style={[styles.filling, styles.field, { borderColor: theme.divider }]}
        >
          <Icon name="clock" size={24} color={theme.primary} />
          <View style={styles.texts}>
            {label ? <Typography color="primary">{label}</Typography> : null}
            <Typography>{text}</Typography>
          </View>
        </SmallPressable>
      </View>
      <FieldError error={error} style={inputStyles.error} />
      <TimeWindow show={isOpen} onClose={close} label={label} anchor={field}>
        <TimeLists mode={mode} picked={picked} onPick={pick} />
      </TimeWindow>
    </View>
  );
}

interface TimeWindowProps {
  show: boolean;
  onClose: () => void;
  label?: string;
  /**
   * Used only on a large window; the sheet needs no anchor.
   */
  anchor: RefObject<View | null>;
  children: ReactNode;
}

/** Below the field on a large window, else a sheet. */
function TimeWindow({ show, onClose, label, anchor, children }: TimeWindowProps) {
  const { isLarge } = useWindowSize();
  if (!isLarge) {
    return (
      <BottomSheet show={show} onDismiss={onClose} onBack={onClose} label={label}>
        {children}
      </BottomSheet>
    );
  }
  // `AnchoredPanel` takes a function that gives its content, hence the wrapped `children`.
  return (
    <AnchoredPanel
      show={show}
      onClose={onClose}
      label={label}
      anchor={anchor}
      side="left"
      preferredHeight={400}
      minWidth={220}
    >
      {() => children}
    </AnchoredPanel>
  );
}

const styles = StyleSheet.create({
  // As high as the one beside it, whose label may take another line.
  filling: { flexGrow: 1 },
  field: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    padding: space.md,
    borderWidth: 0.5,
    borderRadius: 12,
  },
  texts: { flex: 1 },
});
