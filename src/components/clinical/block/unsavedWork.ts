import type { FhirResource } from "fhir/r4";
import { createContext, useContext, useState } from "react";
import {
  type Entry,
  type EntryEvent,
  editsOf,
  type Fields,
  isAtRest,
  isUnsaved,
  latestOf,
  next,
  resumed,
  withSave,
} from "#/core/entry";
import { dropWaitingDraft, keepAfterPause } from "#/core/hooks/useAutoSave";
import { type Observable, observable, type Table } from "#/core/observable";
import { dropDraft, general$, signedInUser, temp$ } from "#/core/stores";
import { additionName } from "#/fhir/additionName";
import { generateId } from "#/fhir/identifiers";
import { takeTurns } from "#/platform/turns";

/** What tells one record from another. */
export interface Identity {
  resourceType: string;
  id?: string;
}

export interface WorkEntry extends Entry {
  /** The block that shows a new record until the host does. */
  block?: string;
}

/** What the form of an entry knows of it. */
interface Form {
  /** The record as its card last got it. */
  item?: object;
  read?: (item: never) => Fields;
  /** The record as a save would make it; nothing while it can't be saved. */
  build: (entry: Entry) => FhirResource | undefined;
}

/** All that is being edited on a screen. It outlives the cards and blocks, which only show it. */
export interface UnsavedWork {
  id: string;
  /** What it is done in: a consultation's id, or another record's reference. */
  about?: string;
  user?: string;
  /** By record key. */
  entries: Observable<Table<WorkEntry>>;
  /** By record key. */
  forms: Map<string, Form>;
  /** Stored id → record key, for hosts that don't give back the name of an addition. */
  keys: Map<string, string>;
}

export const createUnsavedWork = (about?: string): UnsavedWork => ({
  id: generateId(),
  about,
  user: signedInUser(),
  entries: observable<Table<WorkEntry>>({}),
  forms: new Map(),
  keys: new Map(),
});

/** By what they are done in. */
const works = new Map<string, UnsavedWork>();
general$.userProfile.id.onChange(() => works.clear());

/** The work on a consultation or another record, with what the device has kept of it since the application last ended. */
export function resumeWork(about: string): UnsavedWork {
  const known = works.get(about);
  if (known) return known;
  const work = createUnsavedWork(about);
  works.set(about, work);
  const drafts = Object.values(temp$.get()).flatMap((ofType) => Object.values(ofType ?? {}));
  const place = `${about}/`;
  for (const draft of drafts as Draft[]) {
    if (!draft?.id?.startsWith(place)) continue;
    const key = `${draft.resourceType}/${draft.id.slice(place.length)}`;
    const { kept: _, ...built } = draft;
    // Until its form is there to build it anew.
    work.forms.set(key, { build: () => built });
    resumeEntry(work, key, draft);
  }
  return work;
}

export const forgetWork = (about: string) => works.delete(about);

/** A screen with several blocks provides one, so that entries also outlast the blocks, behind a tab for instance. */
export const UnsavedWorkContext = createContext<UnsavedWork | undefined>(undefined);

export function useUnsavedWork(): UnsavedWork {
  const shared = useContext(UnsavedWorkContext);
  const [own] = useState(createUnsavedWork);
  return shared ?? own;
}

const keysWithoutId = new WeakMap<object, string>();

/** Stays with a record while its temporary id gives way to the stored one. */
export function recordKey({ keys }: UnsavedWork, item: Identity): string {
  const { resourceType, id } = item;
  const name = additionName(item as object) ?? id;
  if (name) return keys.get(`${resourceType}/${id}`) ?? `${resourceType}/${name}`;
  const key = keysWithoutId.get(item) ?? `${item.resourceType}/unnamed-${generateId()}`;
  keysWithoutId.set(item, key);
  return key;
}

/** Lets something happen to an entry; `start` is what it is if nothing is known of it yet. */
export function tell(work: UnsavedWork, key: string, event: EntryEvent<object>, start?: WorkEntry) {
  const entry$ = work.entries[key];
  const known = entry$.get() ?? start;
  if (!known) return;
  const read = readerOf(work, key);
  const entry = next<object>(known, event, read);
  if (entry === known) return;
  if (isAtRest(entry, read)) entry$.delete();
  else entry$.set(entry);
  // What is typed its form keeps.
  if (work.about && event.type !== "typed") keepEntry(work, key, entry);
}

const readerOf = ({ forms }: UnsavedWork, key: string) =>
  forms.get(key)?.read as ((item: object) => Fields) | undefined;

export const isEntryUnsaved = (work: UnsavedWork, key: string, entry: WorkEntry) =>
  isUnsaved<object>(entry, readerOf(work, key));

/** Whether anything of it would be lost with the application. */
export const isOpen = (work: UnsavedWork, key: string, entry: WorkEntry) =>
  isEntryUnsaved(work, key, entry) ||
  entry.saves.length > 0 ||
  (!!entry.deletion && entry.deletion !== "done");

interface Save {
  /** What the user saw, and what is made of it. */
  from: object;
  to: object;
  /** What it holds of what was typed, if not all. */
  fields?: Fields;
  start?: WorkEntry;
  /** Answers as hosts do; for a new record with the id under which it was stored. */
  send: (item: never, stored: never) => unknown;
}

/**
 * Saves of one entry follow one another, and each sends the user's changes, made to what is stored by then. Answers
 * whether it was stored.
 */
export function saveEntry(work: UnsavedWork, key: string, { send, start, ...save }: Save): Promise<boolean> {
  tell(work, key, { type: "saving", ...save }, start);
  return inTurn(work, key, async () => {
    const entry = work.entries[key].get();
    const [save] = entry?.saves ?? [];
    if (!entry || !save) return false;
    try {
      const answer = await send(withSave(save, entry.item) as never, entry.item as never);
      if (answer === false) {
        tell(work, key, { type: "refused" });
        return false;
      }
      const { id } = (answer ?? {}) as { id?: string };
      if (entry.isNew && id) work.keys.set(`${identityOf(key).resourceType}/${id}`, key);
      tell(work, key, { type: "stored", as: entry.isNew && id ? { id } : undefined });
      return true;
    } catch (error) {
      console.warn("Entry not stored:", error);
      tell(work, key, { type: "refused" });
      return false;
    }
  });
}

/** Waits for all that was asked for the entry before. */
export const inTurn = <T>(work: UnsavedWork, key: string, task: () => Promise<T>) =>
  takeTurns(`entry/${work.id}/${key}`, task);

/** The id that the record is stored under, once it is. */
export function storedId(
  work: UnsavedWork,
  item: Identity,
): Promise<string | undefined> | string | undefined {
  const key = recordKey(work, item);
  const idOf = () => {
    const entry = work.entries[key].get();
    return entry ? (entry.isNew ? undefined : (entry.item as Identity).id) : item.id;
  };
  return idOf() ?? inTurn(work, key, async () => idOf());
}

/** An entry as the device keeps it: what its form would save, and what it takes to go on with it. */
type Draft = FhirResource & { kept?: KeptEntry };

type KeptFields = [name: string, value: unknown][];

interface KeptEntry extends Omit<WorkEntry, "typed" | "saves"> {
  typed: KeptFields;
  saves: { from: object; to: object; typed: KeptFields }[];
}

export function identityOf(key: string): FhirResource {
  const place = key.indexOf("/");
  return { resourceType: key.slice(0, place), id: key.slice(place + 1) } as FhirResource;
}

/** Where its draft lies. Records that lie in a consultation may have ids that are theirs only there. */
export function draftPlace({ about }: UnsavedWork, key: string): FhirResource {
  const identity = identityOf(key);
  return about ? { ...identity, id: `${about}/${identity.id}` } : identity;
}

export function draftOf(work: UnsavedWork, key: string, entry: WorkEntry): FhirResource {
  const kept: KeptEntry = {
    ...entry,
    typed: Object.entries(entry.typed),
    saves: entry.saves.map((save) => ({ ...save, typed: Object.entries(save.typed) })),
  };
  return {
    ...builtFrom(work, key, entry),
    ...draftPlace(work, key),
    kept,
  } as Draft;
}

/** The record with what was typed in it, as far as that makes one. */
export function builtFrom(work: UnsavedWork, key: string, entry: WorkEntry): FhirResource {
  try {
    const built = work.forms.get(key)?.build(entry);
    if (built) return built;
  } catch {
    // Half a result, for instance.
  }
  return { ...latestOf(entry), ...editsOf(entry) } as object as FhirResource;
}

/** Takes the place of whatever was there under the key. */
export function setEntry(work: UnsavedWork, key: string, entry: WorkEntry) {
  work.entries[key].set(entry);
  keepEntry(work, key, entry);
}

function keepEntry(work: UnsavedWork, key: string, entry: WorkEntry) {
  if (isOpen(work, key, entry)) keepAfterPause(draftOf(work, key, entry), work.user);
  else dropEntry(work, key);
}

/** The device keeps nothing of it. */
export function dropEntry(work: UnsavedWork, key: string) {
  const draft = draftPlace(work, key);
  dropWaitingDraft(draft);
  dropDraft(work.user, draft);
}

/** Goes on with an entry as the device has kept it, unless it is being edited already. Answers whether it does. */
export function resumeEntry(work: UnsavedWork, key: string, { kept }: Draft): boolean {
  const entry$ = work.entries[key];
  if (!kept || entry$.get()) return false;
  const typed = (fields: KeptFields) =>
    Object.fromEntries(fields.map(([name, value]) => [name, value ?? undefined]));
  const saves = kept.saves.map((save) => ({ ...save, typed: typed(save.typed) }));
  entry$.set(resumed({ ...kept, typed: typed(kept.typed), saves }));
  return true;
}
