import { useState } from "react";
import { useResettingState } from "#/core/hooks/useResettingState";
import { useLatest } from "./useLatest";

interface Owner<Entry> {
  list?: Entry[];
  /** Without it the component edits a copy of its own. */
  setList?: (list: Entry[]) => unknown;
  handleSubmit?: () => unknown;
}

/** A list that is edited entry by entry, for its owner or on its own. */
export function useEditedList<Entry>({ list, setList, handleSubmit }: Owner<Entry>) {
  const [copy, setCopy] = useResettingState(list);
  const latestSubmit = useLatest(handleSubmit);
  const [keptKeys, setKeptKeys] = useState<number[]>([]);

  const entries = (setList ? list : copy) ?? [];
  const change = setList ?? setCopy;
  const nextKey = Math.max(-1, ...keptKeys) + 1;
  const keys = entries.map((_, index) => keptKeys[index] ?? nextKey + index - keptKeys.length);
  const withoutPlace = <T>(items: T[], place: number) => items.filter((_, index) => index !== place);

  async function submit() {
    // The owner's handler knows the new list only once it was drawn with it.
    await new Promise((resolve) => setTimeout(resolve));
    return latestSubmit.current?.();
  }

  return {
    list: entries,
    /** They stay with their entries when another one is removed, and so does what is being typed there. */
    keys,
    change,
    /** Waits for the owner, so that the control that was pressed shows that it is at work. */
    async replace(place: number, entry: Entry) {
      await change(entries.map((other, index) => (index === place ? entry : other)));
      return submit();
    },
    async add(entry: Entry) {
      await change([...entries, entry]);
      return submit();
    },
    async remove(place: number) {
      setKeptKeys(withoutPlace(keys, place));
      await change(withoutPlace(entries, place));
      return submit();
    },
  };
}
