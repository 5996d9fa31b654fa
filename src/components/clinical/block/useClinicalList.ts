import type { DomainResource, FhirResource } from "fhir/r4";
import { useLayoutEffect, useSyncExternalStore } from "react";
import { useDictationScope } from "#/components/dictation/useDictationScope";
import { useLatest } from "#/components/foundation/useLatest";
import { leaveForm } from "#/core/dictationQueue";
import { isGone, latestOf, newEntry, storedEntry } from "#/core/entry";
import { withAdditionName } from "#/fhir/additionName";
import {
  dropEntry,
  inTurn,
  isOpen,
  recordKey,
  saveEntry,
  tell,
  type UnsavedWork,
  type WorkEntry,
} from "./unsavedWork";

/** Gets a function from the latest list to the new one. */
export type ListSetter<Item> = (update: (list?: Item[]) => Item[]) => void;

/** How a block tells its host what the user did; the host stores it. */
export interface HostCallbacks<Item> {
  /** Answers the id under which the record was stored. */
  onAdd?: (item: Item) => Promise<string | undefined | null> | undefined;
  onUpdate?: (item: Item) => unknown;
  onDelete?: (item: Item) => unknown;
}

interface Options<Item> extends HostCallbacks<Item> {
  /** Tells the block from the others of its screen. */
  id?: string;
  items?: Item[];
  /** For a host that holds the list itself: it is changed once the change is stored. */
  setItems?: ListSetter<Item>;
  /** New records go to the host without an id. */
  hostGivesId?: boolean;
}

export interface ClinicalList<Item> {
  list: Item[];
  add: (item: Item) => Promise<boolean>;
  /** Stores a record, as its card or its block sends it. */
  store: (item: Item) => unknown;
  /** Changes some fields at once, whatever is being typed in others. */
  save: (item: Item, fields: Partial<Item>) => Promise<boolean>;
  remove: (item: Item) => Promise<unknown>;
  keyOf: (item: Item) => string;
}

/** The records of a block and what can be done with them. Every change shows at once, then goes to the host. */
export function useClinicalList<Item extends FhirResource>(
  work: UnsavedWork,
  options: Options<Item>,
): ClinicalList<Item> {
  const { id: block = "", items = NONE as Item[] } = options;
  const host = useLatest(options);
  const scope = useDictationScope();
  const records = useRecords(work);
  const keyOf = (item: Item) => recordKey(work, item);

  const given = new Set(items.map(keyOf));
  const added = Object.values(records).filter(
    (record) => record.block === block && !given.has(keyOf(record.item as Item)),
  );
  const list = [...items, ...added.map(({ item }) => item as Item)].flatMap((item) => {
    const record = records[keyOf(item)];
    if (!record) return item;
    return isGone(record) ? [] : (record.item as Item);
  });

  // What was stored before the block was left is the host's to show.
  useLayoutEffect(() => {
    for (const [key, entry] of Object.entries(work.entries.get())) {
      if (entry?.block !== block || given.has(key)) continue;
      if (isOpen(work, key, entry) && entry.deletion !== "refused") continue;
      work.entries[key].delete();
      dropEntry(work, key);
    }
  }, [work, block]);

  useLayoutEffect(() => {
    for (const key of list.map(keyOf)) {
      if (records[key]?.deletion === "refused") tell(work, key, { type: "seen" });
    }
  }, [work, items, records]);

  useLayoutEffect(() => {
    for (const item of items) {
      const key = keyOf(item);
      if (records[key]) tell(work, key, { type: "given", item });
    }
  }, [work, items]);

  const changeHost = (update: (list: Item[]) => Item[]) =>
    host.current.setItems?.((latest = []) => update(latest));

  async function store(item: Item) {
    const { onAdd, onUpdate, hostGivesId } = host.current;
    const key = keyOf(item);
    if (!work.entries[key].get()?.isNew) {
      if ((await onUpdate?.(item)) === false) return false;
      changeHost((latest) => latest.map((other) => (keyOf(other) === key ? item : other)));
      return true;
    }
    const { id: _id, ...unnamed } = item;
    const answer = onAdd?.(hostGivesId ? (unnamed as Item) : item);
    const id = (await answer) || undefined;
    // Only a host that stores nothing gives no promise.
    if (answer && !id) return false;
    const stored = id ? { ...item, id } : item;
    changeHost((latest) => [...latest.filter((other) => keyOf(other) !== key), stored]);
    return { id };
  }

  function add(created: Item) {
    const item = { ...withAdditionName(created as DomainResource), id: String(Math.random()) } as Item;
    const start = { ...newEntry(item), block };
    return saveEntry(work, keyOf(item), { from: item, to: item, start, send: store });
  }

  /** What the host couldn't delete comes back to its place, with what was typed in it. */
  async function remove(item: Item) {
    const key = keyOf(item);
    tell(work, key, { type: "deleting" }, storedEntry(item));
    let isDeleted = false;
    try {
      return await inTurn(work, key, async () => {
        const entry = work.entries[key].get();
        const stored = (entry?.item ?? item) as Item;
        const answer = entry?.isNew ? undefined : await host.current.onDelete?.(stored);
        isDeleted = answer !== false;
        if (!isDeleted) return answer;
        changeHost((latest) => latest.filter((other) => keyOf(other) !== key));
        // What was spoken about it has no field any more.
        leaveForm(scope ? `${scope}/${key}` : key);
        return answer;
      });
    } finally {
      tell(work, key, { type: isDeleted ? "deleted" : "not deleted" });
    }
  }

  // The application ended before the host was asked.
  useLayoutEffect(() => {
    if (!host.current.onDelete) return;
    for (const item of items) {
      const key = keyOf(item);
      // Asked anew, since another block with the same record may have begun.
      if (!records[key] || work.entries[key].get()?.deletion !== "left") continue;
      remove(item).catch((error) => console.warn("Record not deleted:", error));
    }
  }, [work, items]);

  return {
    list,
    add,
    store,
    save: (item, fields) =>
      saveEntry(work, keyOf(item), {
        from: item,
        to: { ...item, ...fields },
        fields,
        start: storedEntry(item),
        send: store,
      }),
    remove,
    keyOf,
  };
}

const NONE: readonly FhirResource[] = [];

/** Record key → the record as a list shows it. */
type Records = Record<string, Pick<WorkEntry, "deletion" | "block"> & { item: object }>;

const NO_RECORDS: Records = {};
const latestRecords = new WeakMap<UnsavedWork, Records>();

/** The records that are being edited. What is typed in them doesn't redraw their list. */
function useRecords(work: UnsavedWork): Records {
  const latest = () => {
    const known = latestRecords.get(work) ?? NO_RECORDS;
    const entries = Object.entries(work.entries.get()) as [string, WorkEntry][];
    const isKnown = ([key, entry]: [string, WorkEntry]) =>
      known[key]?.item === latestOf(entry) && known[key].deletion === entry.deletion;
    if (entries.length === Object.keys(known).length && entries.every(isKnown)) return known;
    const records = Object.fromEntries(
      entries.map(([key, entry]) => {
        const { deletion, block } = entry;
        return [key, { item: latestOf(entry), deletion, block }];
      }),
    );
    latestRecords.set(work, records);
    return records;
  };
  return useSyncExternalStore(work.entries.onChange, latest, latest);
}
