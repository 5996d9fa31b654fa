import { useState } from "react";
import { noteRemoval } from "#/components/foundation/removal";
import { useLatest } from "#/components/foundation/useLatest";
import { compareArrays, compareObjects } from "#/fhir/compare";
import { generateId } from "#/fhir/identifiers";
import { holdsUnclear } from "#/fhir/unclearNumbers";

interface Row<Entry, Fields> {
  key: string;
  entry: Entry;
  /** Not written yet. */
  isNew?: boolean;
  /** When its removal was asked for. */
  removedAt?: number;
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
  const [state, setState] = useState({ stored, rows: followed<Entry, Fields>([], stored, fieldsOf) });

  let { rows } = state;
  if (!compareArrays(stored, state.stored)) {
    rows = followed(rows, stored, fieldsOf);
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

  /** An earlier write may have changed the list since it was last drawn. New entries stay out, but for the saved one. */
  async function writeRows(update: (rows: Rows) => Entry[], saved?: string) {
    let written = rows;
    const answer = await write((latest) => {
      written = followed(latestRows.current, latest, fieldsOf).filter(
        ({ key, isNew }) => !isNew || key === saved,
      );
      return update(written);
    });
    if (answer !== false) setState((latest) => settled(latest, new Set(written.map(({ key }) => key))));
    return answer;
  }

  /** What was written is no longer new, also where the host stored something else. */
  function settled(latest: typeof state, written: ReadonlySet<string>) {
    const known = latest.rows.map((row) => (written.has(row.key) ? { ...row, isNew: false } : row));
    return {
      ...latest,
      rows: latest.stored === state.stored ? known : followed(known, latest.stored, fieldsOf),
    };
  }

  function save(key: string) {
    replace(key, (row) => {
      const to = shownFields(row);
      return { ...row, edit: { from: fieldsOf(row.entry), sent: fieldsOf(edited(row)), to } };
    });
    return writeRows((latest) => latest.map((row) => (row.key === key ? edited(row) : row.entry)), key);
  }

  async function remove({ key, isNew }: Row<Entry, Fields>) {
    if (isNew) return setRows((latest) => latest.filter((row) => row.key !== key));
    replace(key, (row) => ({ ...row, removedAt: performance.now() }));
    const answer = await writeRows((latest) =>
      latest.filter((row) => row.key !== key).map(({ entry }) => entry),
    );
    if (answer !== false) noteRemoval();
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
          onSave: (isEdited || isNew) && !holdsUnclear(fields) ? () => save(key) : undefined,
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

const removalTime = ({ removedAt = Number.MAX_VALUE }: { removedAt?: number }) => removedAt;

/**
 * The record's entries, each in the row that it had: the one that held or sent the same, else the one in its place.
 * Those that weren't written yet follow. Of equal entries those go first whose removal was asked for first.
 */
function followed<Entry, Fields extends object>(
  rows: readonly Row<Entry, Fields>[],
  stored: readonly Entry[],
  fieldsOf: (entry: Entry) => Fields,
): Row<Entry, Fields>[] {
  const free = new Set([...rows].sort((a, b) => removalTime(b) - removalTime(a)));
  const claim = (row?: Row<Entry, Fields>) => (row && free.delete(row) ? row : undefined);
  const find = (holds: (row: Row<Entry, Fields>) => boolean) => claim([...free].find(holds));
  const same = stored.map(
    (entry) =>
      find((row) => !row.isNew && compareObjects(row.entry, entry)) ??
      find(({ edit }) => !!edit?.sent && compareObjects(edit.sent, fieldsOf(entry))),
  );
  const held = stored.map((entry, place) => {
    const inPlace = rows[place]?.isNew ? undefined : rows[place];
    const { key = generateId(), edit, removedAt } = same[place] ?? claim(inPlace) ?? {};
    return { key, entry, edit, removedAt };
  });
  return [...held, ...[...free].filter(({ isNew }) => isNew)];
}
