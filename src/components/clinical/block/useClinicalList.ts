import type { FhirResource } from "fhir/r4";
import { useLayoutEffect, useState } from "react";
import { useLatest } from "#/components/foundation/useLatest";
import { followRecord } from "#/core/dictationQueue";
import { compareArrays, compareObjects } from "#/fhir/compare";
import { getReferenceString } from "#/fhir/references";
import { type Identity, recordKey, type UnsavedWork } from "./unsavedWork";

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
  /** Without it the block changes a copy of its own. */
  setItems?: ListSetter<Item>;
  /** New records go to the host without an id. */
  hostGivesId?: boolean;
}

export interface ClinicalList<Item> {
  list: Item[];
  change: ListSetter<Item>;
  add: (item: Item & { id: string }) => Promise<void>;
  save: (item: Item, changed: Item) => Promise<unknown>;
  remove: (item: Item) => Promise<unknown>;
  keyOf: (item: Item) => string;
}

/** The records of a block and what can be done with them. Every change shows at once, then goes to the host. */
export function useClinicalList<Item extends FhirResource>(
  work: UnsavedWork,
  options: Options<Item>,
): ClinicalList<Item> {
  const { id: blockId, items, setItems, hostGivesId = false } = options;
  const remembered = !setItems && blockId;
  const [copy, setCopy] = useState(() => {
    const shownLast = (remembered && work.lists.get(remembered)) || [];
    return { source: items, list: withUnanswered(work, items ?? [], shownLast as Item[]) };
  });
  const host = useLatest(options);

  let { list } = copy;
  if (items !== copy.source) {
    // Hosts often build the same list anew.
    if (!compareArrays(items ?? [], copy.source ?? [])) {
      list = setItems ? (items ?? []) : withUnanswered(work, items ?? [], list);
    }
    setCopy({ source: items, list });
  }
  const latestList = useLatest(list);
  useLayoutEffect(() => {
    if (remembered) work.lists.set(remembered, list);
  }, [remembered, work, list]);

  const keyOf = (item: Item) => recordKey(work, item);

  /** The record may have come anew from the host, or got its id meanwhile. */
  function placeOf(records: readonly Item[], item: Item) {
    const place = records.indexOf(item);
    return place >= 0 ? place : records.findIndex((other) => keyOf(other) === keyOf(item));
  }

  const change: ListSetter<Item> = (update) =>
    setItems ? setItems(update) : setCopy((latest) => ({ ...latest, list: update(latest.list) }));

  const isRefused = (item: Item): item is Item & { id: string } =>
    !!item.id && work.refusals[item.id].get() === true;

  /** A record that the host is still storing can only be changed there once its id is known. */
  async function whenStored(
    item: Item,
    tell: (item: Item) => unknown,
    ifRefused?: (item: Item & { id: string }) => unknown,
  ) {
    const addition = item.id ? work.additions.get(item.id) : undefined;
    const id = addition && (await addition.answer);
    if (isRefused(item)) return ifRefused?.(item);
    return tell(id ? { ...item, id } : item);
  }

  async function add(item: Item & { id: string }) {
    change((latest = []) => [...latest, item]);
    return store(item);
  }

  async function store(item: Item & { id: string }) {
    const { onAdd } = host.current;
    if (!onAdd) return;
    work.refusals[item.id].delete();
    try {
      const stored = onAdd(hostGivesId ? withoutId(item) : item);
      if (!stored) return;
      const answer = stored.then(
        (id) => id || undefined,
        () => undefined,
      );
      work.additions.set(item.id, { answer });
      const id = await stored;
      if (id) settle(item, id);
      else work.refusals[item.id].set(true);
    } catch (error) {
      work.refusals[item.id].set(true);
      throw error;
    }
  }

  function settle(item: Item & { id: string }, storedId: string) {
    work.additions.set(item.id, { answer: Promise.resolve(storedId), storedId });
    followRecord(getReferenceString(item), getReferenceString({ ...item, id: storedId }));
    const hasId = (id: string) => (entry: Item) => entry.id === id;
    const isCardKept = [...work.firstIds].some((ids) => ids.includes(storedId) || ids.includes(item.id));
    if (!isCardKept) {
      if (latestList.current.some(hasId(storedId))) moveChanges(work, item, storedId);
      else work.firstIds.set(storedId, item.id);
    }
    change((latest = []) =>
      latest.some(hasId(storedId))
        ? latest.filter((entry) => entry.id !== item.id)
        : latest.map((entry) => (entry.id === item.id ? { ...entry, id: storedId } : entry)),
    );
  }

  async function save(item: Item, changed: Item) {
    const key = keyOf(item);
    work.updates[key].set((running) => ({ stored: running?.stored ?? item, sent: changed }));
    change((latest = []) => {
      const place = placeOf(latest, item);
      return latest.map((entry, index) => (index === place ? withIdOf(entry, changed) : entry));
    });
    let isStored = false;
    try {
      const answer = await whenStored(changed, (stored) => host.current.onUpdate?.(stored), store);
      isStored = answer !== false;
      return answer;
    } finally {
      conclude(key, changed, isStored);
    }
  }

  /** What the host couldn't store is the user's entry again, in the record as the host has it. */
  function conclude(key: string, sent: Item, isStored: boolean) {
    const update$ = work.updates[key];
    const update = update$.get();
    if (update?.sent !== sent) {
      // A later one holds this change too, and decides.
      if (update && isStored) update$.set({ ...update, stored: sent });
      return;
    }
    update$.delete();
    if (isStored || isRefused(sent)) return;
    work.changes[key].set(
      (entries) =>
        entries &&
        Object.fromEntries(
          Object.entries(entries).map(([name, entry]) => [name, { ...entry, isRefused: true }]),
        ),
    );
    change((latest = []) => {
      const place = placeOf(latest, sent);
      const isShown = (entry: Item) => compareObjects(entry, withIdOf(entry, sent));
      return latest.map((entry, index) =>
        index === place && isShown(entry) ? withIdOf(entry, update.stored as Item) : entry,
      );
    });
  }

  /** What the host couldn't delete comes back to its place, with what was typed in it. */
  async function remove(item: Item) {
    const key = keyOf(item);
    const typed = work.changes[key].get();
    let place = 0;
    change((latest = []) => {
      place = placeOf(latest, item);
      return latest.filter((_, index) => index !== place);
    });
    work.changes[key].delete();

    const bringBack = () => {
      change((latest = []) =>
        placeOf(latest, item) < 0 ? [...latest.slice(0, place), item, ...latest.slice(place)] : latest,
      );
      if (typed) work.changes[key].set((later) => ({ ...typed, ...later }));
    };
    try {
      const answer = await whenStored(item, (stored) => host.current.onDelete?.(stored));
      if (answer === false) bringBack();
      return answer;
    } catch (error) {
      bringBack();
      throw error;
    }
  }

  return { list, change, add, save, remove, keyOf };
}

const withIdOf = <Item extends Identity>({ id }: Item, changed: Item): Item =>
  id && id !== changed.id ? { ...changed, id } : changed;

function withoutId<Item extends FhirResource>({ id: _id, ...record }: Item): Item {
  return record as Item;
}

/**
 * A record that the host hasn't confirmed stays in sight, or somebody would order it a second time. Where it came
 * back before its id was answered, it takes the place of the shown one, whose card may be in use.
 */
function withUnanswered<Item extends FhirResource>(
  { additions, firstIds }: UnsavedWork,
  arrived: Item[],
  shown: Item[],
) {
  const isUnanswered = ({ id }: Item) => !!id && additions.has(id) && !additions.get(id)?.storedId;
  const isKnown = ({ id }: Item) => shown.some((item) => item.id === id);

  function hasArrived(item: Item) {
    if (arrived.some(({ id }) => id === item.id)) return true;
    const isTheSame = (other: Item) => {
      const firstId = firstIds.get(other.id ?? "") ?? item.id;
      return !isKnown(other) && firstId === item.id && compareObjects({ ...other, id: item.id }, item);
    };
    const stored = arrived.find(isTheSame);
    if (stored?.id && item.id) firstIds.set(stored.id, item.id);
    return !!stored;
  }

  return [...arrived, ...shown.filter((item) => isUnanswered(item) && !hasArrived(item))];
}

/** For when the host's list showed the stored record before its id was answered. */
function moveChanges(work: UnsavedWork, item: Identity, storedId: string) {
  const typed = work.changes[recordKey(work, item)];
  const shown = work.changes[recordKey(work, { ...item, id: storedId })];
  const earlier = typed.get();
  if (earlier) shown.set((later) => ({ ...earlier, ...later }));
  typed.delete();
}
