import { useId, useRef, useState } from "react";
import type { View } from "react-native";

/** What a field shares with the list of options that it opens. */
export function usePicker() {
  const [isOpen, setIsOpen] = useState(false);
  // Outlives the list, which shows the same options when it is opened again.
  const [search, setSearch] = useState("");
  /** The view beside which a drop-down opens. */
  const anchor = useRef<View>(null);
  const listId = useId();
  return {
    isOpen,
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    search,
    setSearch,
    anchor,
    listId,
  };
}

export type Picker = ReturnType<typeof usePicker>;
