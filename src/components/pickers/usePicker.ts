import { useId, useState } from "react";

/** What a field shares with the list of options that it opens. */
export function usePicker() {
  const [isOpen, setIsOpen] = useState(false);
  const listId = useId();
  return {
    isOpen,
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    listId,
  };
}

export type Picker = ReturnType<typeof usePicker>;
