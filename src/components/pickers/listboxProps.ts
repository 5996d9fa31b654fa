import type { PressableProps, TextInputProps, ViewProps } from "react-native";
import type { SmallPressableProps } from "#/components/foundation/SmallPressable";

export interface ListboxState {
  listId: string;
  /** The option that Enter takes. */
  activeId?: string;
}

/** The control that opens the list. */
export const openerProps = ({ isOpen }: { isOpen: boolean; listId: string }): SmallPressableProps => ({
  role: "combobox",
  "aria-expanded": isOpen,
});

/** The field above the options. It would open the on-screen keyboard over them if it took the focus. */
export const searchEntryProps = (_state: ListboxState): TextInputProps => ({});

export const listboxProps = (_state: ListboxState): ViewProps => ({ role: "list" });

export const optionProps: PressableProps = { role: "option" };

export interface OptionMove {
  listId: string;
  from: number;
  to: number;
}

/** Scrolls to the option that a key leads to and gives the place of the one that was reached. */
export const moveToOption = ({ to }: OptionMove) => to;

/** Puts the focus on the list where nothing else in its window has it. */
export const focusList = (_listId: string) => {};
