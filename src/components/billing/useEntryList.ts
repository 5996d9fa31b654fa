import { useState } from "react";
import { useLatest } from "#/components/foundation/useLatest";
import { compareArrays, compareObjects } from "#/fhir/compare";
import { generateId } from "#/fhir/identifiers";

interface Row<Entry, Fields> {
  key: string;
  entry: Entry;
  /** Not written yet. */
  isNew?: boolean;
  /** What the user made of the entry's fields, what they were then, and what was last sent of them. */
  edit?: { from: Fields; sent?: Fields; to: Fields };
}

interface EntryList<Entry, Fields> {
  /** As the record holds them. */
  stored: readonly Entry[];
  fieldsOf: (entry: Entry) => Fields;
  withFields: (entry: Entry, fields: Fields) => Entry;
  /** Stores the list that is made of the one then stored. The answer is the host's. */
  write: (update: (stored: readonly Entry[]) => Entry[]) => unknown;
}

/** One entry as its card shows and changes it. */
export interface EditedEntry<Entry, Fields> {
  key: string;
  entry: Entry;
  fields: Fields;
  change: (changes: Partial<Fields>) => void;
  actions: { onCancel?: () => void; onSave?: () => unknown; onDelete: () => void };
}

/**
 * A list that a record holds inside itself and that is edited entry by entry. Each save writes the whole list.
 * What the record doesn't hold afterwards, because the write failed, stays an edit on the screen.
 */
export function useEntryList<Entry, Fields extends object>(options: EntryList<Entry, Fields>) {
  const { stored, fieldsOf, withFields, write } = options;
  type Rows = readonly Row<Entry, Fields>[];
  const [state, setState] = useState({ stored, rows: followed<Entry, Fields>([], stored) });

  let { rows } = state;
  if (!compareArrays(stored, state.stored)) {
    rows = followed(rows, stored);
    setState({ stored, rows });
  }
  const latestRows = useLatest(rows);
  const setRows = (update: (rows: Rows) => Rows) =>
    setState((latest) => ({ ...latest, rows: [...update(latest.rows)] }));

  function shownFields({ entry, edit }: Row<Entry, Fields>): Fields {
    const held = fieldsOf(entry);
    const isCurrent = edit && (compareObjects(edit.from, held) || compareObjects(edit.sent, held));
    return isCurrent ? edit.to : held;
  }

  const replace = (key: string, change: (row: Row<Entry, Fields>) => Row<Entry, Fields>) =>
    setRows((latest) => latest.map((row) => (row.key === key ? change(row) : row)));
  const edited = (row: Row<Entry, Fields>) => withFields(row.entry, shownFields(row));

  /** An earlier write may have changed the list since it was last drawn. */
  const writeRows = (update: (rows: Rows) => Entry[]) =>
    write((latest) => {
      const kept = followed(latestRows.current, latest);
      const isKept = ({ key }: Row<Entry, Fields>) => kept.some((row) => row.key === key);
      return update([...kept, ...latestRows.current.filter((row) => row.isNew && !isKept(row))]);
    });

  function save(key: string) {
    replace(key, (row) => {
      const to = shownFields(row);
      return { ...row, edit: { from: fieldsOf(row.entry), sent: fieldsOf(edited(row)), to } };
    });
    return writeRows((latest) => latest.map((row) => (row.key === key ? edited(row) : row.entry)));
  }

  function remove({ key, isNew }: Row<Entry, Fields>) {
    if (isNew) return setRows((latest) => latest.filter((row) => row.key !== key));
    writeRows((latest) => latest.filter((row) => row.key !== key).map(({ entry }) => entry));
  }

  return {
    entries: rows.map((row): EditedEntry<Entry, Fields> => {
      const { key, entry, isNew } = row;
      const fields = shownFields(row);
      const isEdited = !compareObjects(fields, fieldsOf(entry));
      return {
        key,
        entry,
        fields,
        change: (changes) =>
          replace(key, (latest) => ({
            ...latest,
            edit: {
              from: fieldsOf(latest.entry),
              sent: latest.edit?.sent,
              to: { ...shownFields(latest), ...changes },
            },
          })),
        actions: {
          onCancel: isEdited ? () => replace(key, (latest) => ({ ...latest, edit: undefined })) : undefined,
          onSave: isEdited || isNew ? () => save(key) : undefined,
          onDelete: () => remove(row),
        },
      };
    }),
    /** Shows an entry that the next save writes. */
    add: (entry: Entry) => setRows((latest) => [...latest, { key: generateId(), entry, isNew: true }]),
    /** Writes one more entry at once. */
    append: (entry: Entry) => writeRows((latest) => [...latest.map((row) => row.entry), entry]),
    replaceEntry: (key: string, entry: Entry) =>
      writeRows((latest) => latest.map((row) => (row.key === key ? entry : row.entry))),
  };
}

/** The record's entries, each in the row that it had: the one that held the same, else the one in its place. */
function followed<Entry, Fields>(
  rows: readonly Row<Entry, Fields>[],
  stored: readonly Entry[],
): Row<Entry, Fields>[] {
  const free = new Set(rows);
  const claim = (row?: Row<Entry, Fields>) => (row && free.delete(row) ? row : undefined);
  const unchanged = stored.map((entry) => claim([...free].find((row) => compareObjects(row.entry, entry))));
  return stored.map((entry, place) => {
    const { key = generateId(), edit } = unchanged[place] ?? claim(rows[place]) ?? {};
    return { key, entry, edit };
  });
}
