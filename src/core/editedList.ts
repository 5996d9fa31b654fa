import { isStoredAlike } from "#/fhir/compare";
import { earlierPlaces } from "#/fhir/earlierPlaces";
import { generateId } from "#/fhir/identifiers";
import {
  type Entry,
  type Fields,
  isGone,
  isUnsaved,
  newEntry,
  next,
  resumed,
  storedEntry,
  withSave,
} from "./entry";

export interface Row<Item extends object> {
  /** Its own from the moment it is read or added, whatever it holds by then. */
  key: string;
  entry: Entry<Item>;
}

/** All that is known of a list that a record holds: its entries as the record has them, then those it lacks. */
export interface EditedList<Item extends object> {
  rows: readonly Row<Item>[];
  /** As the host last showed it. */
  given: readonly Item[];
  /** It came while something was being saved: the rows follow the answer, or this if there is none. */
  isBehind?: boolean;
}

export type ReadFields<Item> = (item: Item) => Fields;

const rowOf = <Item extends object>(entry: Entry<Item>): Row<Item> => ({ key: generateId(), entry });

export const newRow = <Item extends object>(item: Item) => rowOf(newEntry(item));

export const isBusy = ({ entry }: Row<object>) => entry.saves.length > 0 || isGone(entry);

/** Whether something was typed or begun that isn't saved. */
export const holdsUnsaved = <Item extends object>({ rows }: EditedList<Item>, read: ReadFields<Item>) =>
  rows.some(({ entry }) => isUnsaved(entry, read));

export const withRow = <Item extends object>(
  list: EditedList<Item>,
  key: string,
  change: (entry: Entry<Item>) => Entry<Item> | undefined,
): EditedList<Item> => ({
  ...list,
  rows: list.rows.flatMap((row) => {
    if (row.key !== key) return [row];
    const entry = change(row.entry);
    return entry ? [{ key, entry }] : [];
  }),
});

/** The record holds this list now. */
export function readAnew<Item extends object>(
  list: EditedList<Item>,
  stored: readonly Item[],
  read: ReadFields<Item>,
): EditedList<Item> {
  const known = list.rows.filter(({ entry }) => !entry.isNew);
  const places = earlierPlaces(
    known.map(({ entry }) => entry.item),
    stored,
  );
  const left = new Set(list.rows);
  for (const place of places) if (place !== undefined) left.delete(known[place]);
  const rows = stored.map((item, place) => {
    // What was thought to have failed may be there all the same.
    const row =
      known[places[place] ?? -1] ??
      [...left].find(({ entry }) => entry.tried?.some((sent) => isStoredAlike(sent, item)));
    if (!row) return rowOf(storedEntry(item));
    left.delete(row);
    return { key: row.key, entry: next(row.entry, { type: "given", item }, read) };
  });
  // What somebody else has taken away is there again if it is being changed here.
  const lacking = [...left].flatMap(({ key, entry }) =>
    entry.isNew || entry.saves.length > 0 ? [{ key, entry: { ...entry, isNew: true } }] : [],
  );
  return { ...list, rows: [...rows, ...lacking] };
}

/** The host shows the record, for the first time or anew. */
export function given<Item extends object>(
  list: EditedList<Item>,
  shown: readonly Item[],
  read: ReadFields<Item>,
): EditedList<Item> {
  if (isStoredAlike(shown, list.given)) return list;
  const known = { ...list, given: shown };
  return list.rows.some(isBusy) ? { ...known, isBehind: true } : readAnew(known, shown, read);
}

/** What is to be stored of one row, made to the list as the record holds it, which the rows have just read. */
export function withSaved<Item extends object>(
  { rows }: EditedList<Item>,
  stored: readonly Item[],
  key: string,
): Item[] {
  const place = rows.findIndex((row) => row.key === key);
  const { saves: [save] = [], deletion } = rows[place]?.entry ?? {};
  if (save && place >= stored.length) return [...stored, save.to];
  return stored.flatMap((item, other) => {
    if (other !== place) return [item];
    return save ? [withSave(save, item)] : deletion ? [] : [item];
  });
}

/** Some entries were deleted, though the record still holds them and no page has shown them since. */
export const holdsDeleted = ({ rows }: EditedList<object>) => rows.some(({ entry }) => entry.deletion);

/** A page shows the list. */
export const seen = <Item extends object>(list: EditedList<Item>): EditedList<Item> =>
  holdsDeleted(list)
    ? { ...list, rows: list.rows.map(({ key, entry }) => ({ key, entry: next(entry, { type: "seen" }) })) }
    : list;

/** The oldest save of a row has an answer, or its deletion if it has none. */
export function answered<Item extends object>(
  list: EditedList<Item>,
  key: string,
  stored: readonly Item[] | false,
  read: ReadFields<Item>,
): EditedList<Item> {
  const outcome = (entry: Entry<Item>) => {
    const isSave = entry.saves.length > 0;
    if (!stored) return next(entry, { type: isSave ? "refused" : "not deleted" });
    // What the record holds now is what was made of it here, however it writes that.
    return isSave ? { ...next(entry, { type: "stored" }), given: undefined } : undefined;
  };
  const settled = withRow(list, key, outcome);
  if (stored) return { ...readAnew(settled, stored, read), isBehind: false };
  if (!settled.isBehind || settled.rows.some(isBusy)) return settled;
  return { ...readAnew(settled, settled.given, read), isBehind: false };
}

/** A list as a record holds it, with what is left of earlier edits. An application that ended got no more answers. */
export function openedList<Item extends object>(
  shown: readonly Item[],
  read: ReadFields<Item>,
  { rows }: Pick<EditedList<Item>, "rows"> = { rows: [] },
): EditedList<Item> {
  const left = rows.map(({ key, entry }) => ({
    key,
    entry: isGone(entry) ? next(resumed(entry), { type: "not deleted" }) : resumed(entry),
  }));
  return readAnew({ rows: left, given: shown }, shown, read);
}
