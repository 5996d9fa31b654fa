import {
  answered,
  type EditedList,
  given,
  holdsDeleted,
  holdsUnsaved,
  isBusy,
  newRow,
  openedList,
  type ReadFields,
  readAnew,
  seen,
  withRow,
  withSaved,
} from "#/core/editedList";
import { type Entry, type EntryEvent, isGone, latestOf, next } from "#/core/entry";
import { signedInUser, temp$ } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";
import { announcer } from "#/platform/announcer";

/** The row of an entry that is on the screen. */
interface Place {
  key: string;
  /** Where it is edited, if a record holds it. */
  list?: {
    subscribe: (listener: () => void) => () => void;
    entryOf: (key: string) => Entry | undefined;
    edit: (key: string, event: EntryEvent<never>) => void;
  };
}

const places = new WeakMap<object, Place>();

export const placeOf = (entry: object) => places.get(entry);
export const keyOf = (entry: object) => placeOf(entry)?.key ?? "";

/** Says which row an entry belongs to that takes the place of another one. */
export function placed<Item extends object>(entry: Item, place: Place | undefined): Item {
  if (place) places.set(entry, place);
  return entry;
}

interface Options<Item> {
  /** The fields that the form of an entry shows. */
  fields: ReadFields<Item>;
  /** Whether an entry was only begun: so long it is nowhere but here. */
  isBegun?: (entry: Item) => boolean;
}

/** Stores a change of the list as the record holds it by then. `onAnswer` gets the list as it then is. */
type SaveList<Item> = (
  edit: (latest: readonly Item[]) => Item[],
  onAnswer: (stored: readonly Item[] | false) => void,
) => Promise<unknown>;

type OpenList<Item extends object> = ReturnType<typeof createList<Item>>;

/** Those that are on the screen or being saved, by user and name. */
const openLists = new Map<string, unknown>();

/**
 * The list of that name, whichever page edits it. What isn't saved when the last one is left is kept in the user's
 * drafts. A list without a name is the caller's own.
 */
export const openList = <Item extends object>(
  name: string | undefined,
  shown: readonly Item[],
  options: Options<Item>,
) =>
  (openLists.get(`${signedInUser()}/${name}`) as OpenList<Item> | undefined) ??
  createList(name, shown, options);

function createList<Item extends object>(
  name: string | undefined,
  shown: readonly Item[],
  { fields, isBegun }: Options<Item>,
) {
  const owner = signedInUser();
  const fullName = `${owner}/${name}`;
  const draft$ = name ? temp$.unsent[name] : undefined;
  const { announce, subscribe } = announcer();
  let list = openedList(shown, fields, draft$?.get() as EditedList<Item> | undefined);
  let entries: readonly Item[] = [];
  let readers = 0;

  const entryOf = (key: string) => list.rows.find((row) => row.key === key)?.entry;

  /** An entry that is as before stays the same object, and so does the list. */
  function show() {
    const latest = list.rows.flatMap(({ key, entry }) => {
      if (isGone(entry)) return [];
      const item = latestOf(entry);
      const before = entries.find((other) => keyOf(other) === key);
      return [before && compareObjects(before, item) ? before : placed({ ...item }, { key, list: api })];
    });
    if (latest.length !== entries.length || latest.some((entry, place) => entry !== entries[place])) {
      entries = latest;
    }
  }

  function keep() {
    if (!draft$) return;
    const isSaving = list.rows.some(isBusy);
    if (readers > 0 || isSaving) openLists.set(fullName, api);
    else openLists.delete(fullName);
    // Whoever has signed in since has drafts of their own.
    if (owner !== signedInUser()) return;
    if (isSaving || api.isUnsaved() || holdsDeleted(list)) draft$.set(list);
    else if (draft$.get()) draft$.delete();
  }

  function update(changed: EditedList<Item>) {
    list = readers > 0 ? seen(changed) : changed;
    show();
    keep();
    announce();
  }

  const edit = (key: string, event: EntryEvent<Item>) =>
    update(withRow(list, key, (entry) => next(entry, event, fields)));

  function begin(item: Item) {
    const row = newRow(item);
    update({ ...list, rows: [...list.rows, row] });
    return row.key;
  }

  /** Gives the row if the record holds it. */
  function remove(item: Item) {
    const key = keyOf(item);
    const entry = entryOf(key);
    // One whose save went unheard may be stored all the same.
    if (entry?.isNew && !entry.tried && entry.saves.length === 0)
      return update(withRow(list, key, () => undefined));
    edit(key, { type: "deleting" });
    return key;
  }

  /** Gives the row if it is to be stored. */
  function put(item: Item) {
    const known = entryOf(keyOf(item));
    if (isBegun?.(item) && (!known || known.isNew)) return void (known || begin(item));
    const key = known ? keyOf(item) : begin(item);
    edit(key, { type: "saving", from: known ? latestOf(known) : item, to: item });
    return key;
  }

  const send = (key: string, save: SaveList<Item>) =>
    save(
      (latest) => {
        update(readAnew(list, latest, fields));
        return withSaved(list, latest, key);
      },
      (stored) => update(answered(list, key, stored, fields)),
    );

  const api = {
    entryOf,
    edit,
    begin,
    entries: () => entries,
    isUnsaved: () => holdsUnsaved(list, fields),
    subscribe(listener: () => void) {
      const stop = subscribe(listener);
      readers += 1;
      update(list);
      return () => {
        stop();
        readers -= 1;
        keep();
      };
    },
    /** The host shows the record. */
    follow: (latest: readonly Item[]) => update(given(list, latest, fields)),
    /** What the record holds, but for what the user has deleted. */
    withoutDeleted(stored: readonly Item[]) {
      update(readAnew(list, stored, fields));
      return stored.filter((_, place) => !list.rows[place].entry.deletion);
    },
    /** Nobody wants back what isn't saved. */
    drop: () => update(openedList(list.given, fields)),
    /** Stores what differs from the entries on the screen. */
    async save(wanted: readonly Item[], save: SaveList<Item>) {
      const left = wanted.map(keyOf);
      const removed = entries.filter((item) => !left.includes(keyOf(item)));
      const changed = wanted.filter((item) => !entries.includes(item));
      const keys = [...removed.map(remove), ...changed.map(put)].filter((key) => key !== undefined);
      const answers = await Promise.all(keys.map((key) => send(key, save)));
      return answers.every(Boolean);
    },
  };
  show();
  if (name) openLists.set(fullName, api);
  return api;
}
