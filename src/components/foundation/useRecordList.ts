import { useEffect, useState, useSyncExternalStore } from "react";
import { type ListCopy, listCopy } from "./listCopy";
import type { SaveRecord } from "./useRecordSaves";

/** Where a record holds the list. */
export interface ListPlace<Item, Entry> {
  /** Tells the list from the record's others. */
  name: string;
  read: (record: Item) => readonly Entry[] | undefined;
  /** Gives nothing if the list can't be stored like this. */
  write: (record: Item, list: Entry[]) => Item | undefined;
  /** Whether an entry was only begun: so long it stays on the screen. */
  isBegun?: (entry: Entry) => boolean;
}

type EntryOf<List> = NonNullable<List> extends readonly (infer Entry)[] ? Entry : never;

/** A list that is a field of the record. Only what the user changes has to be valid. */
export const fieldList = <Item, Name extends keyof Item & string>(
  name: Name,
  isValid: (entry: EntryOf<Item[Name]>) => boolean = () => true,
): ListPlace<Item, EntryOf<Item[Name]>> => {
  const read = (record: Item) => record[name] as EntryOf<Item[Name]>[] | undefined;
  return {
    name,
    read,
    write: (record, list) =>
      list.every((entry) => read(record)?.includes(entry) || isValid(entry))
        ? { ...record, [name]: list }
        : undefined,
  };
};

/** Those that are being saved. An editor that is drawn anew meanwhile goes on with the same one. */
const underWay = new Map<string, unknown>();

/**
 * A list of a record that is edited entry by entry. What is sent are the user's changes, made to the list as the record
 * then holds it. A change that couldn't be saved is taken back: its row then shows what was typed as unsaved, and a
 * deleted entry is there again.
 */
export function useRecordList<Item extends { resourceType: string; id?: string }, Entry>(
  record: Item,
  saveRecord: SaveRecord<Item>,
  { name, read, write, isBegun = () => false }: ListPlace<Item, Entry>,
) {
  const fullName = `${record.resourceType}/${record.id}#${name}`;
  const listOf = (item: Item) => read(item) ?? [];
  const open = () => ({
    name: fullName,
    copy: (underWay.get(fullName) as ListCopy<Entry> | undefined) ?? listCopy(listOf(record), isBegun),
  });
  const [known, setKnown] = useState(open);
  // The same editor may get another record.
  const current = known.name === fullName ? known : open();
  if (current !== known) setKnown(current);
  const { copy } = current;
  const list = useSyncExternalStore(copy.subscribe, copy.entries);
  useEffect(() => copy.follow(listOf(record)), [record]);

  async function submit() {
    underWay.set(fullName, copy);
    const isSaved = await copy.submit(async (edit) => {
      const saved = await saveRecord((latest) => write(latest, [...edit(listOf(latest))]));
      return saved && listOf(saved);
    });
    if (copy.isAtRest() && underWay.get(fullName) === copy) underWay.delete(fullName);
    return isSaved;
  }

  return {
    list: list as Entry[],
    change: copy.change,
    submit,
    save(changed: readonly Entry[]) {
      copy.change(changed);
      return submit();
    },
  };
}
