import { useResettingState } from "#/core/hooks/useResettingState";
import { useLatest } from "./useLatest";

interface Owner<Entry> {
  list?: Entry[];
  /** Without it the component edits a copy of its own. */
  setList?: (list: Entry[]) => void;
  handleSubmit?: () => unknown;
}

/** A list that is edited entry by entry, for its owner or on its own. */
export function useEditedList<Entry>({ list, setList, handleSubmit }: Owner<Entry>) {
  const [copy, setCopy] = useResettingState(list);
  const latestSubmit = useLatest(handleSubmit);

  return {
    list: (setList ? list : copy) ?? [],
    change: setList ?? setCopy,
    async submit() {
      // The owner's handler knows the new list only once it was drawn with it.
      await new Promise((resolve) => setTimeout(resolve));
      return latestSubmit.current?.();
    },
  };
}
