import { useState } from "react";
import { useResettingState } from "#/core/hooks/useResettingState";
import { earlierPlaces } from "#/fhir/earlierPlaces";
import { generateId } from "#/fhir/identifiers";
import { keyOf, placed, placeOf } from "./openLists";
import { useLatest } from "./useLatest";

interface Owner<Entry> {
  list?: Entry[];
  /** Without it the component edits a copy of its own. */
  setList?: (list: Entry[]) => unknown;
  handleSubmit?: () => unknown;
}

/** A list that is edited entry by entry, for its owner or on its own. */
export function useEditedList<Entry extends object>({ list, setList, handleSubmit }: Owner<Entry>) {
  const [copy, setCopy] = useResettingState(list);
  const latestSubmit = useLatest(handleSubmit);

  const entries = (setList ? list : copy) ?? [];
  const change = setList ?? setCopy;
  const [known, setKnown] = useState<readonly Entry[]>([]);
  if (known.length !== entries.length || known.some((entry, place) => entry !== entries[place])) {
    giveKeys(entries, known);
    setKnown(entries);
  }

  async function store(changed: Entry[]) {
    const answer = await change(changed);
    if (!handleSubmit) return answer;
    // The owner's handler knows the new list only once it was drawn with it.
    await new Promise((resolve) => setTimeout(resolve));
    return latestSubmit.current?.();
  }

  return {
    list: entries,
    /** They stay with their entries, and so does what is being typed there. */
    keys: entries.map(keyOf),
    change,
    /** Waits for the owner, so that the control that was pressed shows that it is at work. */
    replace: (place: number, entry: Entry) =>
      store(entries.map((other, index) => (index === place ? placed(entry, placeOf(other)) : other))),
    add: (entry: Entry) => store([...entries, entry]),
    remove: (place: number) => store(entries.filter((_, index) => index !== place)),
  };
}

/** Entries that their owner has made anew, as a server's answer does, keep the keys that they had. */
function giveKeys(entries: readonly object[], known: readonly object[]) {
  const keys = entries.map(keyOf);
  const left = known.filter((entry) => !keys.includes(keyOf(entry)));
  const anew = entries.filter((entry) => !keyOf(entry));
  earlierPlaces(left, anew).forEach((earlier, place) => {
    placed(anew[place], placeOf(left[earlier ?? -1]) ?? { key: generateId() });
  });
}
