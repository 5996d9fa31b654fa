import type { FhirResource } from "fhir/r4";
import { resourceIdentifier } from "#/fhir/identifiers";
import { deleteOwnCopies } from "#/platform/ownCopies";
import type { Table } from "./observable";
import { getCache$, type ResourceState, resource$, type TypeEntry, user$, valueSet$ } from "./stores";

let resourceFill = 0;

/**
 * Replaces the local records by the demo data. These are a download of their own: until they are here
 * the store is empty, and what is written meanwhile stays on top of them.
 */
export async function fillResource(): Promise<void> {
  const fill = ++resourceFill;
  resource$.set({});
  const { getFhirData } = await import("#/seed");
  if (fill !== resourceFill) return;
  const seeded = indexResources(getFhirData());
  resource$.set((written) => mergeStores(seeded, written as Table<TypeEntry>) as ResourceState);
}

function indexResources(resources: FhirResource[]): Table<TypeEntry> {
  const store: Record<string, Required<TypeEntry>> = {};
  const at = new Date().toISOString();
  for (const resource of resources) {
    store[resource.resourceType] ??= { resource: {}, lastUpdated: {}, identifier: {} };
    const entry = store[resource.resourceType];
    if (!resource.id) continue;
    entry.resource[resource.id] = resource;
    entry.lastUpdated[resource.id] = at;
    const identifier = resourceIdentifier(resource);
    if (identifier) entry.identifier[identifier] = resource.id;
  }
  return store;
}

function mergeStores(seeded: Table<TypeEntry>, written: Table<TypeEntry>): Table<TypeEntry> {
  const merged = { ...seeded };
  for (const [type, entry] of Object.entries(written)) {
    const base = seeded[type];
    merged[type] = {
      resource: { ...base?.resource, ...entry?.resource },
      lastUpdated: { ...base?.lastUpdated, ...entry?.lastUpdated },
      identifier: { ...base?.identifier, ...entry?.identifier },
    };
  }
  return merged;
}

export async function fillUsers(): Promise<void> {
  const { USERS } = await import("#/seed/users");
  user$.set(USERS);
}

export async function fillValueSets(): Promise<void> {
  const { loadValueSets } = await import("#/fhir/valueSets");
  valueSet$.set(await loadValueSets());
}

/** Forgets what belongs to the session; resolves once the demo data are back. */
export async function clearSessionCaches(): Promise<void> {
  deleteOwnCopies();
  getCache$.set({});
  user$.set({});
  await Promise.all([fillResource(), fillUsers()]);
}
