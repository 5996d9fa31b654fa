import { useState } from "react";
import { useResettingState } from "#/core/hooks/useResettingState";
import { compareObjects } from "#/fhir/compare";
import { followedRows, type Row } from "./followedRows";
import { useLatest } from "./useLatest";

interface Owner<Entry> {
  list?: Entry[];
  /** Without it the component edits a copy of its own. */
  setList?: (list: Entry[]) => unknown;
  handleSubmit?: () => unknown;
}

interface KeyedRow<Entry> extends Row<Entry> {
  key: number;
}

interface Rows<Entry> {
  drawn: readonly KeyedRow<Entry>[];
  /** The list's owner may bring them back. */
  removed: readonly KeyedRow<Entry>[];
}

/** A list that is edited entry by entry, for its owner or on its own. */
export function useEditedList<Entry>({ list, setList, handleSubmit }: Owner<Entry>) {
  const [copy, setCopy] = useResettingState(list);
  const latestSubmit = useLatest(handleSubmit);

  const entries = (setList ? list : copy) ?? [];
  const change = setList ?? setCopy;
  const [known, setKnown] = useState(() => followed({ drawn: [], removed: [] }, entries));
  const isDrawn =
    known.drawn.length === entries.length && known.drawn.every((row, place) => row.entry === entries[place]);
  const rows = isDrawn ? known : followed(known, entries);
  if (!isDrawn) setKnown(rows);

  async function submit() {
    // The owner's handler knows the new list only once it was drawn with it.
    await new Promise((resolve) => setTimeout(resolve));
    return latestSubmit.current?.();
  }

  return {
    list: entries,
    /** They stay with their entries when another one is removed, and so does what is being typed there. */
    keys: rows.drawn.map(({ key }) => key),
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
      const drawn = rows.drawn.filter((_, index) => index !== place);
      setKnown({ drawn, removed: [...rows.removed, rows.drawn[place]] });
      await change(drawn.map(({ entry }) => entry));
      return submit();
    },
  };
}

function followed<Entry>({ drawn, removed }: Rows<Entry>, entries: readonly Entry[]): Rows<Entry> {
  const rows = followedRows(drawn, entries, removed);
  let nextKey = Math.max(-1, ...[...drawn, ...removed].map(({ key }) => key)) + 1;
  return {
    drawn: entries.map((entry, place) => {
      const row = rows[place];
      if (!row) return { key: nextKey++, entry, earlier: [] };
      if (compareObjects(row.entry, entry)) return { ...row, entry };
      return { ...row, entry, earlier: [row.entry, ...row.earlier] };
    }),
    removed: removed.filter((row) => !rows.includes(row)),
  };
}
