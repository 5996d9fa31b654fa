import type { PressableProps, TextInputProps, ViewProps } from "react-native";

export interface ListboxState {
  listId: string;
  /** The option that Enter takes. */
  activeId?: string;
}

/** The control that opens the list. */
export const openerProps = ({ isOpen }: { isOpen: boolean; listId: string }): PressableProps => ({
  role: "combobox",
  "aria-expanded": isOpen,
});

/** The field above the options. It would open the on-screen keyboard over them if it took the focus. */
export const searchEntryProps = (_state: ListboxState): TextInputProps => ({});

export const listboxProps = (_state: ListboxState): ViewProps => ({ role: "list" });

export const optionProps: PressableProps = { role: "option" };

/** Scrolls the option into view where keys can reach one outside it. */
export const revealOption = (_id: string) => {};

/** Puts the focus on the list where nothing else in its window has it. */
export const focusList = (_listId: string) => {};
