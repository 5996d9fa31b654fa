/*
 * Combines a plain button with a LabelPicker that opens beside it. Pressing the button opens the
 * picker, and a choice closes it and goes straight to the caller, so no chosen code is kept here.
 */
import { useRef } from "react";
import { View } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { type LabelOptions, LabelPicker } from "./LabelPicker";
import { usePicker } from "./usePicker";

export type PickerButtonProps = LabelOptions &
  Omit<ButtonProps, "onPress" | "children"> & {
    /** Says above the list what is being chosen. */
    placeholder?: string;
    onChange: (code: string) => unknown;
  };

/**
 * A minimum: the list may be wider, which matters beside a narrow button.
 */
const LIST_WIDTH = 300;

/** A button that opens a list. The choice goes to the caller; the button itself never changes. */
export function PickerButton({
  options,
  groups,
  onAdd,
  placeholder,
  onChange,
  containerStyle,
  ...button
}: PickerButtonProps) {
  const picker = usePicker();
  const anchor = useRef<View>(null);

  // Closes first, so the list goes away however long onChange takes.
  function choose(code: string) {
    picker.close();
    return onChange(code);
  }

  // The order of props matters: a caller's aria-label replaces the placeholder, but the listbox
  // attributes and onPress come after the spread and can't be replaced. collapsable={false} keeps
  // the native view, which the ref needs for measuring.
  return (
    <View ref={anchor} collapsable={false} style={containerStyle}>
      <Button
        aria-label={placeholder}
        {...button}
        aria-haspopup="listbox"
        aria-expanded={picker.isOpen}
        onPress={picker.open}
      />
      <LabelPicker
        anchor={anchor}
        picker={picker}
        title={placeholder}
        options={options}
        groups={groups}
        onAdd={onAdd}
        onChoose={choose}
        minWidth={LIST_WIDTH}
      />
    </View>
  );
}
