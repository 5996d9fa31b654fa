import { type Change, madeAnew } from "#/fhir/changedSince";
import { isStoredAlike } from "#/fhir/compare";
import { withoutAbsent } from "#/fhir/withoutAbsent";

/** What a form shows, by the names of its fields. Not all of them need be fields of what it edits. */
export type Fields = Record<string, unknown>;

interface Save<Item> extends Required<Change<Item>> {
  typed: Fields;
  /** Its changes one by one, if it goes out in place of refused ones too: those may have been stored all the same. */
  changes?: readonly Change<Item>[];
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
  /** One that was left is still to be asked for. After one that was refused the entry is there again, unseen so far. */
  deletion?: "left" | "asked" | "done" | "refused";
}

export type EntryEvent<Item extends object> =
  | { type: "typed"; fields: Fields }
  | { type: "taken back" }
  /** What the user saw, what is made of it, and what it holds of what was typed: all, if nothing else is said. */
  | { type: "saving"; from: Item; to: Item; fields?: Fields }
  /** These two are about the oldest save. */
  | { type: "stored"; as?: Partial<Item> }
  | { type: "refused" }
  | { type: "deleting" }
  | { type: "deleted" }
  | { type: "not deleted" }
  /** A page shows it. */
  | { type: "seen" }
  /** The host shows it, for the first time or anew. */
  | { type: "given"; item: Item };

/** Nothing is under way, unsaved or to be told: the record alone says it all. */
export const isAtRest = <Item extends object>(entry: Entry<Item>, read?: (item: Item) => Fields): boolean =>
  !entry.isNew &&
  !entry.deletion &&
  !entry.tried &&
  entry.saves.length === 0 &&
  isStoredAlike(entry.item, entry.given) &&
  Object.keys(editsOf(entry, read)).length === 0;

/** After the application had ended, nobody will hear the answers any more. */
export function resumed<Item extends object>(entry: Entry<Item>): Entry<Item> {
  if (entry.saves.length > 0) return resumed(next(entry, { type: "refused" }));
  return isGone(entry) ? { ...entry, deletion: "left" } : entry;
}

/** Whether no page shows it any more. */
export const isGone = ({ deletion }: Pick<Entry, "deletion">) => !!deletion && deletion !== "refused";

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

const latest = new WeakMap<object, { item: object; result: object }>();

/** As it is once all that is under way has arrived. The same object as long as nothing of it changes. */
export function latestOf<Item extends object>({ item, saves }: Entry<Item>): Item {
  const known = latest.get(saves);
  if (known?.item === item) return known.result as Item;
  const result = saves.reduce((before, save) => withSave(save, before), item);
  latest.set(saves, { item, result });
  return result;
}

/** Somebody else may have changed other fields meanwhile. */
export const withSave = <Item extends object>(save: Save<Item>, latest: Item): Item =>
  save.from === latest ? save.to : withoutAbsent(madeAnew(changesOf(save), latest));

const changesOf = <Item>({ from, to, changes = [{ from, to }] }: Save<Item>) => changes;

const itself = (item: object) => item as Fields;

/** What the fields hold beneath what is typed. */
export function fieldsOf<Item extends object>(entry: Entry<Item>, read: (item: Item) => Fields = itself) {
  const fields = { ...read(latestOf(entry)) };
  for (const { from, to, typed } of entry.saves) {
    // What is stored beside the record can't be read in it.
    const [before, after] = [read(from), read(to)];
    Object.assign(
      fields,
      pick(typed, (name) => isStoredAlike(before[name], after[name])),
    );
  }
  return fields;
}

/** What was typed and isn't what the field held anyway. */
export function editsOf<Item extends object>(entry: Entry<Item>, read?: (item: Item) => Fields): Fields {
  const fields = fieldsOf(entry, read);
  return pick(entry.typed, (name) => !isStoredAlike(entry.typed[name], fields[name]));
}

/** What the fields show. */
export const shownOf = <Item extends object>(entry: Entry<Item>, read?: (item: Item) => Fields): Fields => ({
  ...fieldsOf(entry, read),
  ...editsOf(entry, read),
});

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
      const { from, to, fields = editsOf(entry, read) } = event;
      const typed = pick(entry.typed, (name) => !(name in fields));
      return { ...entry, typed, saves: [...entry.saves, { from, to, typed: fields }] };
    }
    case "stored": {
      const stored = withSave(first, entry.item);
      const item = event.as ? { ...stored, ...event.as } : stored;
      return { ...entry, item, isNew: undefined, tried: undefined, saves: entry.saves.slice(1) };
    }
    case "refused": {
      const tried = [...(entry.tried ?? []), first.to];
      // Whatever was saved after it holds it too, else it is typed and unsaved again.
      if (!second) return { ...entry, tried, typed: { ...first.typed, ...entry.typed }, saves: [] };
      const both = {
        from: first.from,
        to: withSave(second, first.to),
        typed: { ...first.typed, ...second.typed },
        changes: [first, second].flatMap(changesOf),
      };
      return { ...entry, tried, saves: [both, ...others] };
    }
    case "deleting":
      return { ...entry, deletion: "asked" };
    case "deleted":
      // A new one whose save went unheard may still turn up.
      return { ...entry, deletion: entry.isNew && entry.tried ? "left" : "done" };
    case "not deleted":
      return { ...entry, deletion: "refused" };
    case "seen":
      return entry.deletion === "refused" ? { ...entry, deletion: undefined } : entry;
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
  if (isStoredAlike(shown, known)) return entry;
  if (entry.deletion === "done") return storedEntry(shown);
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
  // Typed back to what was stored, it is an edit again once a save that was thought lost has arrived.
  const isMeant = (name: string) =>
    name in editsOf(entry, read) || tried.some((sent) => !isSame(name, read(sent), entry.typed));
  const typed = pick(entry.typed, (name) => isMeant(name) && isSame(name, before, after));
  return { ...entry, item: latest, given: shown, isNew: undefined, typed };
}

const isSame = (name: string, one: object, other: object) =>
  isStoredAlike((one as Fields)[name], (other as Fields)[name]);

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
