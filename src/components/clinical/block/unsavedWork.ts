import type { FhirResource } from "fhir/r4";
import { createContext, useContext, useState } from "react";
import { type Observable, observable, type Table } from "#/core/observable";
import { general$ } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";

/** What tells one record from another. */
export interface Identity {
  resourceType: string;
  id?: string;
}

/** Field → what it held when the user changed it, and what the user made of it. */
export type Changes = Record<string, Change>;

interface Change {
  from: unknown;
  to: unknown;
  /** The host couldn't store it, so it is the user's whatever the record held meanwhile. */
  isRefused?: true;
}

interface Update {
  /** The record as the host has it. */
  stored: FhirResource;
  /** The latest that it was sent, which the list shows already. */
  sent: FhirResource;
}

interface Addition {
  /** The id that the host stored it under; nothing when it stored nothing. Never rejects. */
  answer: Promise<string | undefined>;
  storedId?: string;
}

/**
 * What blocks remember beside their lists: entries that aren't saved yet, and new records whose id the host has
 * yet to tell. It outlives the cards, so that a new list, a closed dialog or a late answer costs no typed word.
 */
export interface UnsavedWork {
  /** The consultation in which it is done. */
  consultationId?: string;
  /** By record key. */
  changes: Observable<Table<Changes>>;
  /** Record key → the change that the host is still storing. */
  updates: Observable<Table<Update>>;
  /** Keys of the records whose last change wasn't stored. */
  failures: Observable<Table<true>>;
  /** By temporary id. */
  additions: Map<string, Addition>;
  /** Temporary ids of the new records that the host couldn't store. */
  refusals: Observable<Table<true>>;
  /** Stored id → the temporary one that the record's card began with. */
  firstIds: Map<string, string>;
  /** Block id → what it shows, new records that aren't stored included. */
  lists: Map<string, readonly FhirResource[]>;
}

export const createUnsavedWork = (consultationId?: string): UnsavedWork => ({
  consultationId,
  changes: observable<Table<Changes>>({}),
  updates: observable<Table<Update>>({}),
  failures: observable<Table<true>>({}),
  additions: new Map(),
  refusals: observable<Table<true>>({}),
  firstIds: new Map(),
  lists: new Map(),
});

/** By consultation. */
const works = new Map<string, UnsavedWork>();
general$.userProfile.id.onChange(() => works.clear());

/** The work on a consultation. Opened again, it still has the new records that the host hasn't stored. */
export function resumeWork(consultationId: string): UnsavedWork {
  const work = works.get(consultationId) ?? createUnsavedWork(consultationId);
  works.set(consultationId, work);
  return work;
}

/** From then on drafts hold what was typed, but for new records: those had no id to keep one under. */
export function leaveWork({ changes, additions }: UnsavedWork) {
  const isOfNew = (key: string) => additions.has(key.slice(key.indexOf("/") + 1));
  changes.set((latest) => Object.fromEntries(Object.entries(latest).filter(([key]) => isOfNew(key))));
}

/** The new records of a consultation that the host couldn't store, or that were changed and not saved. */
export function unsavedRecords(consultationId: string): FhirResource[] {
  const work = works.get(consultationId) ?? createUnsavedWork();
  const isChanged = (item: FhirResource) =>
    Object.values(work.changes[recordKey(work, item)].get() ?? {}).some(
      ({ from, to }) => !compareObjects(from, to),
    );
  const isNew = ({ id = "" }: FhirResource) => work.additions.has(work.firstIds.get(id) ?? id);
  return [...work.lists.values()]
    .flat()
    .filter(
      (item) => !!item.id && (work.refusals[item.id].get() === true || (isNew(item) && isChanged(item))),
    );
}

export const forgetWork = (consultationId: string) => works.delete(consultationId);

/** A screen with several blocks provides one, so that entries also outlast the blocks, behind a tab for instance. */
export const UnsavedWorkContext = createContext<UnsavedWork | undefined>(undefined);

export function useUnsavedWork(): UnsavedWork {
  const shared = useContext(UnsavedWorkContext);
  const [own] = useState(createUnsavedWork);
  return shared ?? own;
}

const keysWithoutId = new WeakMap<object, string>();

/** Stays with a record while its temporary id gives way to the stored one. */
export function recordKey({ firstIds }: UnsavedWork, item: Identity): string {
  if (item.id) return `${item.resourceType}/${firstIds.get(item.id) ?? item.id}`;
  const key = keysWithoutId.get(item) ?? `${item.resourceType}/unnamed-${Math.random()}`;
  keysWithoutId.set(item, key);
  return key;
}
