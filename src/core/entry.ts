import { changedSince } from "#/fhir/changedSince";
import { compareObjects } from "#/fhir/compare";

/** What a form shows, by the names of its fields. Not all of them need be fields of what it edits. */
export type Fields = Record<string, unknown>;

interface Save<Item> {
  /** What the user saw when it was pressed, and what was made of it. */
  from: Item;
  to: Item;
  typed: Fields;
}

/** All that is known of one thing that a user edits. */
export interface Entry<Item extends object = object> {
  /** As the host has it, the answered saves included; a new one as the user made it. */
  item: Item;
  /** As the host last showed it. */
  given?: Item;
  isNew?: boolean;
  /** Not saved yet. */
  typed: Fields;
  /** Under way, oldest first. Each holds what those before it have changed. */
  saves: readonly Save<Item>[];
  /** What went unanswered or was refused, and may have been stored all the same. */
  tried?: readonly Item[];
  deletion?: "asked" | "done";
}

export type EntryEvent<Item extends object> =
  | { type: "typed"; fields: Fields }
  | { type: "taken back" }
  | { type: "saving"; to: Item }
  /** These two are about the oldest save. */
  | { type: "stored"; as?: Partial<Item> }
  | { type: "refused" }
  | { type: "deleting" }
  | { type: "deleted" }
  | { type: "not deleted" }
  /** The host shows it, for the first time or anew. */
  | { type: "given"; item: Item };

export const storedEntry = <Item extends object>(item: Item): Entry<Item> => ({
  item,
  given: item,
  typed: {},
  saves: [],
});

export const newEntry = <Item extends object>(item: Item): Entry<Item> => ({
  item,
  isNew: true,
  typed: {},
  saves: [],
});

/** As it is once all that is under way has arrived. */
export const latestOf = <Item extends object>({ item, saves }: Entry<Item>): Item =>
  saves.reduce((latest, { from, to }) => changedSince(from, to, latest), item);

const itself = (item: object) => item as Fields;

/** What the fields hold beneath what is typed. */
export const fieldsOf = <Item extends object>(entry: Entry<Item>, read: (item: Item) => Fields = itself) =>
  entry.saves.reduce<Fields>((fields, { typed }) => ({ ...fields, ...typed }), read(latestOf(entry)));

/** What was typed and isn't what the field held anyway. */
export function editsOf<Item extends object>(entry: Entry<Item>, read?: (item: Item) => Fields): Fields {
  const fields = fieldsOf(entry, read);
  return pick(entry.typed, (name) => !compareObjects(entry.typed[name], fields[name]));
}

export const isUnsaved = <Item extends object>(entry: Entry<Item>, read?: (item: Item) => Fields): boolean =>
  !entry.deletion &&
  ((entry.isNew && entry.saves.length === 0) || Object.keys(editsOf(entry, read)).length > 0);

/** What becomes of an entry when something happens to it. `read` gives the fields that its form shows. */
export function next<Item extends object>(
  entry: Entry<Item>,
  event: EntryEvent<Item>,
  read?: (item: Item) => Fields,
): Entry<Item> {
  const [first, second, ...others] = entry.saves;
  switch (event.type) {
    case "typed":
      return { ...entry, typed: { ...entry.typed, ...event.fields } };
    case "taken back":
      return { ...entry, typed: {}, tried: undefined };
    case "saving": {
      const save = { from: latestOf(entry), to: event.to, typed: editsOf(entry, read) };
      return { ...entry, typed: {}, saves: [...entry.saves, save] };
    }
    case "stored": {
      const item = { ...changedSince(first.from, first.to, entry.item), ...event.as };
      return { ...entry, item, isNew: undefined, tried: undefined, saves: entry.saves.slice(1) };
    }
    case "refused": {
      const tried = [...(entry.tried ?? []), first.to];
      // Whatever was saved after it holds it too, else it is typed and unsaved again.
      if (!second) return { ...entry, tried, typed: { ...first.typed, ...entry.typed }, saves: [] };
      const both = { from: first.from, to: second.to, typed: { ...first.typed, ...second.typed } };
      return { ...entry, tried, saves: [both, ...others] };
    }
    case "deleting":
      return { ...entry, deletion: "asked" };
    case "deleted":
      return { ...entry, deletion: "done" };
    case "not deleted":
      return { ...entry, deletion: undefined };
    case "given":
      return given(entry, event.item, read);
  }
}

/**
 * A field that somebody else has changed shows what it holds now, and what was typed there is gone. What the user's own
 * saves have made of the record is no such change, however the host writes it.
 */
function given<Item extends object>(
  entry: Entry<Item>,
  shown: Item,
  read = itself as (item: Item) => Fields,
) {
  const { item, given: known, saves, tried = [] } = entry;
  if (entry.deletion === "done") return storedEntry(shown);
  const isSame = (name: string, one: object, other: object) =>
    compareObjects((one as Fields)[name], (other as Fields)[name]);
  const isOwn = (name: string) =>
    !known ||
    !isSame(name, item, known) ||
    saves.some(({ from, to }) => !isSame(name, from, to)) ||
    tried.some((sent) => isSame(name, sent, shown));
  // The host may not show yet what it has stored a moment ago.
  const isOld = (name: string) => !!known && isSame(name, shown, known) && !isSame(name, shown, item);
  const latest = merged(shown, item, isOld);
  const own = merged(latest, item, (name) => !isOwn(name));
  const [before, after] = [read(own), read(latest)];
  const typed = pick(editsOf(entry, read), (name) => isSame(name, before, after));
  return { ...entry, item: latest, given: shown, isNew: undefined, typed };
}

const pick = (fields: Fields, isPicked: (name: string) => boolean): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => isPicked(name)));

/** The one record, with some fields of the other. */
function merged<Item extends object>(one: Item, other: Item, isOfOther: (name: string) => boolean): Item {
  const names = [...new Set([...Object.keys(one), ...Object.keys(other)])];
  if (!names.some(isOfOther)) return one;
  const fields = names.flatMap((name) => {
    const source = isOfOther(name) ? other : one;
    return name in source ? [[name, (source as Fields)[name]]] : [];
  });
  return Object.fromEntries(fields) as Item;
}
