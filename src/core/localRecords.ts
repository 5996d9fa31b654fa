/*
 * Keeps FHIR resources in the shared resource$ store, one entry per resource type, with tables for
 * the resources, the time of their last change and the ids found by identifier. Writes build a new
 * entry in changeType and leave the entries of other types as they are. Reads look up what the
 * store holds at that moment, and references are resolved through the same lookup.
 */
import dayjs from "dayjs";
import type { FhirResource, Reference } from "fhir/r4";
import { generateId, ID_ONLY_RESOURCE_TYPES, resourceIdentifier } from "#/fhir/identifiers";
import { parseReference } from "#/fhir/references";
import type { Table } from "./observable";
import { type ResourceType, resource$, type StoredResource, type TypeEntry } from "./stores";

/**
 * One shared object, so that repeated reads of a type without resources give the same table and a
 * comparison by identity sees no change.
 */
const NO_RESOURCES: Table<never> = {};

export function getResources<T extends ResourceType>(type: T): Table<StoredResource<T>> {
  const entry = resource$.get()[type] as TypeEntry<T> | undefined;
  return entry?.resource ?? NO_RESOURCES;
}

export function getResource<T extends ResourceType>(type: T, id: string): StoredResource<T> | undefined {
  const resources = getResources(type);
  // Ids are data: without the own-property check an id such as "constructor" would find what
  // objects inherit.
  return Object.hasOwn(resources, id) ? resources[id] : undefined;
}

const now = () => new Date().toISOString();

function changeType(type: string, change: (entry: TypeEntry) => TypeEntry) {
  // A type that has no entry yet starts from an empty one, so its first write needs no
  // preparation.
  resource$.set((state) => ({ ...state, [type]: change((state as Table<TypeEntry>)[type] ?? {}) }));
}

/** Stores the resource under a new id, which it gets itself, and gives that id. */
export function addResource(resource: FhirResource): string {
  // This writes to the caller's own object. A ValueSet is the exception and stays under the id it
  // came with.
  if (resource.resourceType !== "ValueSet") resource.id = generateId();
  if (
    !("identifier" in resource && resource.identifier) &&
    !ID_ONLY_RESOURCE_TYPES.includes(resource.resourceType)
  ) {
    // Must come before resourceIdentifier below, so that the new identifier can be entered in the
    // identifier table too.
    Object.assign(resource, { identifier: [{ value: unusedIdentifier(resource.resourceType) }] });
  }
  const id = resource.id ?? "";
  const identifier = resourceIdentifier(resource);
  changeType(resource.resourceType, (entry) => ({
    ...entry,
    resource: { ...entry.resource, [id]: resource },
    lastUpdated: { ...entry.lastUpdated, [id]: now() },
    ...(identifier && { identifier: { ...entry.identifier, [identifier]: id } }),
  }));
  return id;
}

export { addResource as onAddPatient };

export function generateIdentifier(): string {
  // Rounding gives 0 to 1000 without padding: a draw of 0.0567 on 1 January 2030 becomes
  // "20300101-57".
  return `${dayjs().format("YYYYMMDD")}-${Math.round(Math.random() * 1000)}`;
}

/** The day has only 1001 numbers, so a taken one is drawn again; not for ever, as the day may have run out. */
function unusedIdentifier(type: string): string {
  const taken = (resource$.get() as Table<TypeEntry>)[type]?.identifier ?? {};
  let drawn = generateIdentifier();
  for (let tries = 0; tries < 100 && Object.hasOwn(taken, drawn); tries++) drawn = generateIdentifier();
  return drawn;
}

type PartialResource = { resourceType: string; id?: string };

export function updateResource(changes: PartialResource & Record<string, unknown>): void {
  const { resourceType, id } = changes;
  if (!id) return;
  // The merge is shallow: a field in the changes replaces the stored field whole, and fields not
  // named stay. An id that isn't stored yet gets a record of the changes alone.
  changeType(resourceType, (entry) => ({
    ...entry,
    resource: { ...entry.resource, [id]: { ...entry.resource?.[id], ...changes } as FhirResource },
    lastUpdated: { ...entry.lastUpdated, [id]: now() },
  }));
}

export function deleteResource(resource: PartialResource): void {
  const { resourceType, id } = resource;
  if (!id) return;
  const identifier = resourceIdentifier(resource);
  changeType(resourceType, (entry) => ({
    ...entry,
    resource: without(entry.resource, id),
    lastUpdated: without(entry.lastUpdated, id),
    ...(identifier && { identifier: without(entry.identifier, identifier) }),
  }));
}

/**
 * Gives a copy, as stored tables must not change in place. A missing table or key is no error.
 */
function without<T>(table: Table<T> | undefined, key: string): Table<T> {
  const { [key]: _removed, ...others } = table ?? {};
  return others;
}

export function resolveReference<T extends Reference>(reference: T): T & { resource?: unknown } {
  if (!reference.reference) return reference;
  const [type, id] = parseReference(reference);
  const stored = getResource(type as ResourceType, id);
  // The stored record wins over one that the reference already carries, which serves only where
  // nothing is stored.
  return { ...reference, resource: stored ?? (reference as { resource?: unknown }).resource };
}
