import type { PressableProps, TextInputProps, ViewProps } from "react-native";
import type { SmallPressableProps } from "#/components/foundation/SmallPressable";
import { hasRealKeyboard } from "#/platform/keyboard";
import type { ListboxState, OptionMove } from "./listboxProps";

// React Native's types leave out some attributes that its browser version hands on.
type BrowserProps = Record<string, unknown>;

export const openerProps = ({ isOpen, listId }: { isOpen: boolean; listId: string }) =>
  ({
    role: "combobox",
    "aria-haspopup": "listbox",
    "aria-expanded": isOpen,
    "aria-controls": isOpen ? listId : undefined,
  }) satisfies BrowserProps as SmallPressableProps;

/** With a mouse there is a keyboard, and typing searches at once; a touch screen would cover the options with its own. */
export const searchEntryProps = ({ listId, activeId }: ListboxState) =>
  ({
    role: "combobox",
    "aria-expanded": true,
    "aria-autocomplete": "list",
    "aria-controls": listId,
    "aria-activedescendant": activeId,
    autoFocus: hasRealKeyboard(),
  }) satisfies BrowserProps as TextInputProps;

export const listboxProps = ({ listId, activeId }: ListboxState) =>
  ({
    role: "listbox",
    id: listId,
    tabIndex: 0,
    "aria-activedescendant": activeId,
  }) satisfies BrowserProps as ViewProps;

/** One stop in the tab order for the whole list; the arrow keys move within it. */
export const optionProps: PressableProps = { role: "option", tabIndex: -1 };

export function moveToOption({ listId, from, to }: OptionMove) {
  const drawn = (index: number) => document.getElementById(`${listId}-${index}`);
  // A held key can outrun the drawing of the rows and waits for it. Rows left behind by scrolling are gone.
  const reached = [to, from].find(drawn) ?? 0;
  drawn(reached)?.scrollIntoView({ block: "nearest" });
  return reached;
}

export function focusList(listId: string) {
  const list = document.getElementById(listId);
  if (!list?.closest("[role=dialog], [aria-modal]")?.contains(document.activeElement)) {
    list?.focus({ preventScroll: true });
  }
}
