import { useId, useState } from "react";

/** What a field shares with the list of options that it opens. */
export function usePicker() {
  const [isOpen, setIsOpen] = useState(false);
  // Outlives the list, which shows the same options when it is opened again.
  const [search, setSearch] = useState("");
  const listId = useId();
  return {
    isOpen,
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    search,
    setSearch,
    listId,
  };
}

export type Picker = ReturnType<typeof usePicker>;
