/*
 * Wraps a small pressable so that both a press and certain keys open the picker it is given.
 */
import type { Ref } from "react";
import type { View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable, type SmallPressableProps } from "#/components/foundation/SmallPressable";
import { KeyCatcher } from "./KeyCatcher";
import { openerProps } from "./listboxProps";
import type { Picker } from "./usePicker";

type PickerOpenerProps = Omit<SmallPressableProps, "id"> & {
  ref?: Ref<View>;
  id?: string;
  picker: Picker;
};

/**
 * Enter is not among them, so handleKey leaves it alone.
 */
const OPENING_KEYS = new Set(["ArrowDown", "ArrowUp", " "]);

/** The part of a picker that shows the choice and opens the list. */
export function PickerOpener({ id, picker, ...rest }: PickerOpenerProps) {
  // The answer tells whether the key was used here; other keys get false.
  function handleKey(key: string) {
    if (!OPENING_KEYS.has(key)) return false;
    picker.open();
    return true;
  }

  // The caller's props are spread last and so win over those set here, onPress included.
  return (
    <KeyCatcher onKey={handleKey}>
      <SmallPressable {...openerProps(picker)} onPress={picker.open} {...elementId(id)} {...rest} />
    </KeyCatcher>
  );
}
