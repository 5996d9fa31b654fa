import type { FhirResource } from "fhir/r4";
import { useLayoutEffect } from "react";
import { type Entry, type EntryEvent, type Fields, latestOf, storedEntry } from "#/core/entry";
import { useAutoSave } from "#/core/hooks/useAutoSave";
import { useValue } from "#/core/hooks/useValue";
import { draftOf, draftPlace, isOpen, resumeEntry, saveEntry, tell, type UnsavedWork } from "./unsavedWork";

interface EntryForm<Item> {
  read?: (item: Item) => Fields;
  /** What a save would make of it; nothing while it can't be saved. */
  build: (entry: Entry<Item & object>) => FhirResource | undefined;
  autoSave: boolean;
  /** A list tells what its host shows of it. */
  isListed?: boolean;
}

/** One entry of a screen's work, and what can happen to it. */
export function useEntry<Item extends object>(
  work: UnsavedWork,
  key: string,
  item: Item,
  { read, build, autoSave, isListed = false }: EntryForm<Item>,
) {
  const start = storedEntry<object>(item);
  const entry = useValue(work.entries[key]) ?? start;

  useLayoutEffect(() => {
    work.forms.set(key, { item, read, build: build as (entry: Entry) => FhirResource | undefined });
  });
  useLayoutEffect(() => {
    if (!isListed) tell(work, key, { type: "given", item });
  }, [work, key, isListed, item]);

  useAutoSave<FhirResource>({
    autoSave,
    deps: [entry],
    edited: isOpen(work, key, entry),
    // The card of a new record comes back with what it was made in alone.
    resource: entry.isNew && !work.about ? undefined : draftPlace(work, key),
    buildResult: () => draftOf(work, key, entry),
    setInitialValues: (kept) => {
      if (resumeEntry(work, key, kept)) tell(work, key, { type: "given", item });
    },
  });

  return {
    entry: entry as Entry<Item>,
    tell: (event: EntryEvent<Item>) => tell(work, key, event as EntryEvent<object>, start),
    /** With all that was typed, or with these fields of it alone. Answers whether it was stored. */
    store: (to: Item, send: (latest: Item, stored: Item) => unknown, fields?: Fields) =>
      saveEntry(work, key, { from: latestOf(entry), to, fields, start, send }),
  };
}
