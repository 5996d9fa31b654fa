import { useEffect, useState, useSyncExternalStore } from "react";
import type { Fields } from "#/core/entry";
import { openList } from "./openLists";
import type { SaveRecord } from "./useRecordSaves";

/** Where a record holds the list. */
export interface ListPlace<Item, Entry> {
  /** Tells the list from the record's others. */
  name: string;
  read: (record: Item) => readonly Entry[] | undefined;
  /** Gives nothing if the list can't be stored like this. */
  write: (record: Item, list: Entry[]) => Item | undefined;
  /** What the form of an entry shows of it. */
  fields: (entry: Entry) => object;
  /** Whether an entry was only begun: so long it stays on the screen. */
  isBegun?: (entry: Entry) => boolean;
}

type EntryOf<List> = NonNullable<List> extends readonly (infer Entry)[] ? Entry : never;

/** A list that is a field of the record. Only what the user changes has to be valid. */
export const fieldList = <Item, Name extends keyof Item & string>(
  name: Name,
  fields: (entry: EntryOf<Item[Name]>) => object,
  isValid: (entry: EntryOf<Item[Name]>) => boolean = () => true,
): ListPlace<Item, EntryOf<Item[Name]>> => {
  const read = (record: Item) => record[name] as EntryOf<Item[Name]>[] | undefined;
  return {
    name,
    fields,
    read,
    write: (record, list) =>
      list.every((entry) => read(record)?.includes(entry) || isValid(entry))
        ? { ...record, [name]: list }
        : undefined,
  };
};

export interface RecordList<Entry> {
  list: Entry[];
  /** Stores what differs from the list. */
  save: (changed: readonly Entry[]) => Promise<boolean>;
  /** Shows an entry that is stored once it is saved. */
  begin: (entry: Entry) => unknown;
  /** Whether something was typed or begun that isn't saved. */
  isUnsaved: () => boolean;
}

type Stored = { resourceType: string; id?: string };

const nameOf = ({ resourceType, id }: Stored, { name }: Pick<ListPlace<never, never>, "name">) =>
  id && `${resourceType}/${id}#${name}`;

/** The list with what is being edited in it, also where no page shows it. */
export const openRecordList = <Item extends Stored, Entry extends object>(
  record: Item,
  place: ListPlace<Item, Entry>,
) =>
  openList(nameOf(record, place), place.read(record) ?? [], {
    fields: place.fields as (entry: Entry) => Fields,
    isBegun: place.isBegun,
  });

/**
 * A list of a record that is edited entry by entry. Each save sends the user's change, made to the list as the record
 * then holds it. What couldn't be saved is unsaved again, and a deleted entry is there again.
 */
export function useRecordList<Item extends Stored, Entry extends object>(
  record: Item,
  saveRecord: SaveRecord<Item>,
  place: ListPlace<Item, Entry>,
): RecordList<Entry> {
  const name = nameOf(record, place);
  const listOf = (item: Item) => place.read(item) ?? [];
  const open = () => ({ name, opened: openRecordList(record, place) });
  const [known, setKnown] = useState(open);
  // The same editor may get another record.
  const current = known.name === name ? known : open();
  if (current !== known) setKnown(current);
  const { opened } = current;
  const list = useSyncExternalStore(opened.subscribe, opened.entries);
  useEffect(() => opened.follow(listOf(record)), [record]);

  return {
    list: list as Entry[],
    save: (changed) =>
      opened.save(changed, (edit, onAnswer) =>
        saveRecord((latest) => place.write(latest, edit(listOf(latest))), {
          onAnswer: (saved) => onAnswer(saved && listOf(saved)),
        }),
      ),
    begin: opened.begin,
    isUnsaved: opened.isUnsaved,
  };
}
