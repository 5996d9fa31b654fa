import type { FhirResource } from "fhir/r4";
import { createContext, useContext, useState } from "react";
import { type Observable, observable, type Table } from "#/core/observable";
import { general$ } from "#/core/stores";

/** What tells one record from another. */
export interface Identity {
  resourceType: string;
  id?: string;
}

/** Field → what it held when the user changed it, and what the user made of it. */
export type Changes = Record<string, { from: unknown; to: unknown }>;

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
  /** By record key. */
  changes: Observable<Table<Changes>>;
  /** By temporary id. */
  additions: Map<string, Addition>;
  /** Temporary ids of the new records that the host couldn't store. */
  refusals: Observable<Table<true>>;
  /** Stored id → the temporary one that the record's card began with. */
  firstIds: Map<string, string>;
  /** Block id → what it shows, new records that aren't stored included. */
  lists: Map<string, readonly FhirResource[]>;
}

export const createUnsavedWork = (): UnsavedWork => ({
  changes: observable<Table<Changes>>({}),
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
  const { changes, ...records } = works.get(consultationId) ?? createUnsavedWork();
  const isOfNew = (key: string) => records.additions.has(key.slice(key.indexOf("/") + 1));
  const ofNew = Object.entries(changes.get()).filter(([key]) => isOfNew(key));
  const work = { ...records, changes: observable<Table<Changes>>(Object.fromEntries(ofNew)) };
  works.set(consultationId, work);
  return work;
}

/** The new records of a consultation that the host couldn't store. */
export function refusedRecords(consultationId: string): FhirResource[] {
  const { lists, refusals } = works.get(consultationId) ?? createUnsavedWork();
  return [...lists.values()].flat().filter(({ id }) => !!id && refusals[id].get() === true);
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
