import { useSyncExternalStore } from "react";
import { editsOf, type Fields, isUnsaved, shownOf } from "#/core/entry";
import { placeOf } from "./openLists";
import { useDraftOf } from "./useDraftOf";

const noNews = () => () => undefined;

/** What the form of a list's entry shows and changes. It is kept with the list if a record holds that. */
export function useEntryDraft<Item extends object, Draft extends object>(
  item: Item,
  read: (item: Item) => Draft,
) {
  const { key = "", list } = placeOf(item) ?? {};
  const entry = useSyncExternalStore(list?.subscribe ?? noNews, () => list?.entryOf(key));
  const own = useDraftOf(item, read);
  if (!list || !entry) return { ...own, isUnsaved: own.isEdited };

  const fields = read as (item: object) => Fields;
  const edits = editsOf(entry, fields);
  return {
    draft: shownOf(entry, fields) as Draft,
    isEdited: Object.keys(edits).length > 0,
    /** Also an entry that is new, as it is. */
    isUnsaved: isUnsaved(entry, fields),
    change: (changes: Partial<Draft>) => list.edit(key, { type: "typed", fields: changes as Fields }),
    reset: () => list.edit(key, { type: "taken back" }),
  };
}
