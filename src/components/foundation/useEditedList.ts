import { useState } from "react";
import { useResettingState } from "#/core/hooks/useResettingState";
import { earlierPlaces } from "#/fhir/earlierPlaces";
import { generateId } from "#/fhir/identifiers";
import { placed, placeOf } from "./openLists";
import { useLatest } from "./useLatest";

interface Owner<Entry> {
  list?: Entry[];
  /** Without it the component edits a copy of its own. */
  setList?: (list: Entry[]) => unknown;
  handleSubmit?: () => unknown;
}

interface Row<Entry> {
  key: string;
  entry: Entry;
}

/** A list that is edited entry by entry, for its owner or on its own. */
export function useEditedList<Entry extends object>({ list, setList, handleSubmit }: Owner<Entry>) {
  const [copy, setCopy] = useResettingState(list);
  const latestSubmit = useLatest(handleSubmit);

  const entries = (setList ? list : copy) ?? [];
  const change = setList ?? setCopy;
  const [known, setKnown] = useState(() => rowsOf(entries, []));
  const isDrawn =
    known.length === entries.length && known.every((row, place) => row.entry === entries[place]);
  const rows = isDrawn ? known : rowsOf(entries, known);
  if (!isDrawn) setKnown(rows);

  async function store(changed: Entry[]) {
    const answer = await change(changed);
    if (!handleSubmit) return answer;
    // The owner's handler knows the new list only once it was drawn with it.
    await new Promise((resolve) => setTimeout(resolve));
    return latestSubmit.current?.();
  }

  const replaced = (place: number, entry: Entry) => {
    const { key } = rows[place];
    placed(entry, { ...placeOf(entries[place]), key });
    return entries.map((other, index) => (index === place ? entry : other));
  };

  return {
    list: entries,
    /** They stay with their entries, and so does what is being typed there. */
    keys: rows.map(({ key }) => key),
    change,
    /** Changes an entry of an owner who stores the whole list later. */
    edit: (place: number, entry: Entry) => change(replaced(place, entry)),
    /** Waits for the owner, so that the control that was pressed shows that it is at work. */
    replace: (place: number, entry: Entry) => store(replaced(place, entry)),
    add: (entry: Entry) => store([...entries, entry]),
    remove: (place: number) => store(entries.filter((_, index) => index !== place)),
  };
}

/** An entry keeps the key that it had, also where its owner has made the whole list anew. */
function rowsOf<Entry extends object>(
  entries: readonly Entry[],
  known: readonly Row<Entry>[],
): readonly Row<Entry>[] {
  const free = new Set(known);
  const rows = entries.map((entry) => {
    const place = placeOf(entry);
    const row = [...free].find((other) => other.entry === entry || other.key === place?.key);
    if (row) free.delete(row);
    return { entry, key: row?.key ?? (place?.list && place.key) };
  });
  const [earlier, anew] = [[...free], rows.filter(({ key }) => !key)];
  const places = earlierPlaces(
    earlier.map(({ entry }) => entry),
    anew.map(({ entry }) => entry),
  );
  return rows.map((row) => {
    const key = row.key ?? earlier[places[anew.indexOf(row)] ?? -1]?.key ?? generateId();
    return { ...row, key };
  });
}
