import dayjs from "dayjs";
import type { Communication, FhirResource, Reference } from "fhir/r4";
import { fhirContext } from "#/fhir/context";
import { generateId, getExtension, getExtensionCodes } from "#/fhir/helpers";
import { ID_ONLY_RESOURCE_TYPES, resourceIdentifier } from "#/fhir/identifiers";
import type { UserProfile } from "#/fhir/userProfile";
import type { ValueSetMap } from "#/fhir/valueSets/types";
import { observable, type Table } from "./observable";
import { persistByOwner } from "./ownedStore";
import { persist } from "./persist";
import type { TenantSettings } from "./tenant";

export interface AuthState {
  loginId: string;
  token: string;
  /** ISO date-time; a session without one doesn't end by itself. */
  expiresAt?: string;
}

export type ThemeMode = "light" | "dark";

export interface GeneralState {
  authState?: AuthState;
  /** Until the first-use flow is finished or skipped. */
  isFirstUse: boolean;
  /** Notifications waiting to be shown. */
  toasts?: Communication[];
  tenantSettings?: TenantSettings;
  /** The signed-in user; absent while nobody is signed in. */
  userProfile?: UserProfile;
  userSettings?: { theme?: ThemeMode; language?: string; isSidebarOpen?: boolean };
  /** Message of the failure that ended the session. */
  error?: string;
}

type ResourceType = FhirResource["resourceType"];
type StoredResource<T extends string = string> = Extract<FhirResource, { resourceType: T }>;

interface TypeEntry<T extends string = string> {
  resource?: Table<StoredResource<T>>;
  lastUpdated?: Table<string>;
  /** From business identifier to resource id. */
  identifier?: Table<string>;
}

type ResourceState = { [T in ResourceType]?: TypeEntry<T> };

interface CachedAnswer {
  at: string;
  data: unknown;
}

export interface OngoingConsultation {
  id: string;
  patientName?: string;
}

export const general$ = observable<GeneralState>({ isFirstUse: true, toasts: [] });
export const resource$ = observable<ResourceState>({});
export const getCache$ = observable<Table<CachedAnswer>>({});
export const user$ = observable<Table<object>>({});
/** The signed-in user's drafts by resource type and draft id. */
export const temp$ = observable<Table<Table<object>>>({});
export const ongoingConsultation$ = observable<{ current?: OngoingConsultation }>({});
export const valueSet$ = observable<Partial<ValueSetMap>>({});

/** Whose answers and local records this device holds; outlives the session, so that the same user finds them again. */
export const dataOwner$ = observable<{ id?: string }>({});

const dataOwner = persist(dataOwner$, { name: "data-owner" });

const drafts = persistByOwner(temp$, general$.userProfile.id, "drafts");

const persisted = [
  persist(general$, { name: "general", secretFields: ["authState"] }),
  persist(resource$, { name: "resource" }),
  persist(getCache$, {
    name: "get-cache",
    // Another tab may still save answers of the user who was signed in there.
    pack: (answer) => ({ owner: dataOwner$.id.get(), answer }),
    unpack: (stored) => {
      const { owner, answer } = stored as { owner?: string; answer: unknown };
      return owner === dataOwner$.id.get() ? answer : undefined;
    },
  }),
  persist(user$, { name: "user" }),
  drafts,
  persistByOwner(ongoingConsultation$, general$.userProfile.id, "ongoing-consultation"),
];

/** Brings back what the device holds. Writes made meanwhile stay. Never rejects. */
export async function loadStores(): Promise<void> {
  await dataOwner.load();
  await Promise.all(persisted.map((store) => store.load()));
  // Where the secure store lost the token every request would fail behind a signed-in screen.
  if (general$.userProfile.get() && !general$.authState.token.get()) {
    endSession();
  }
}

/** Forgets on this device who was signed in. */
export function endSession(): void {
  general$.set(({ authState: _session, userProfile: _user, ...others }) => others);
}

/** The owner of what is stored or queued now. */
export const signedInUser = (): string | undefined => general$.userProfile.id.get();

/** Saves what changed without the usual short pause. */
export async function saveStores(): Promise<void> {
  await Promise.all([dataOwner, ...persisted].map((store) => store.save()));
}

/** Takes over what another tab has saved; what this one hasn't saved yet is dropped. */
export async function reloadStores(): Promise<void> {
  // Which stored answers count depends on their owner.
  const owner = dataOwner.reload();
  await Promise.all([owner, ...persisted.map((store) => store.reload(owner))]);
}

export const SESSION_CACHE_KEYS = ["get-cache", "resource", "user"] as const;

const rolesOfUser = () => getExtensionCodes(general$.userProfile.get(), "roles");

export const generalActions = {
  getUser: () => general$.userProfile.get(),
  getUserRole: () => getExtension(general$.userProfile.get(), "role")?.valueReference,
  getUserPractitioner: () => getExtension(general$.userProfile.get(), "practitioner")?.valueReference,
  isUserDoctor: () => rolesOfUser().includes("Doctor"),
  getUserRoles: rolesOfUser,
  getSlotDuration: () => general$.tenantSettings.extraSettings.slotDuration.get() || 30,
};

general$.tenantSettings.onChange(() => {
  fhirContext.slotDuration = generalActions.getSlotDuration();
});

const NO_RESOURCES: Table<never> = {};

export function getResources<T extends ResourceType>(type: T): Table<StoredResource<T>> {
  const entry = resource$.get()[type] as TypeEntry<T> | undefined;
  return entry?.resource ?? NO_RESOURCES;
}

export function getResource<T extends ResourceType>(type: T, id: string): StoredResource<T> | undefined {
  const resources = getResources(type);
  return Object.hasOwn(resources, id) ? resources[id] : undefined;
}

const now = () => new Date().toISOString();

function changeType(type: string, change: (entry: TypeEntry) => TypeEntry) {
  resource$.set((state) => ({ ...state, [type]: change((state as Table<TypeEntry>)[type] ?? {}) }));
}

/** Stores the resource under a new id, which it gets itself, and gives that id. */
export function addResource(resource: FhirResource): string {
  if (resource.resourceType !== "ValueSet") resource.id = generateId();
  if (
    !("identifier" in resource && resource.identifier) &&
    !ID_ONLY_RESOURCE_TYPES.includes(resource.resourceType)
  ) {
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

function without<T>(table: Table<T> | undefined, key: string): Table<T> {
  const { [key]: _removed, ...others } = table ?? {};
  return others;
}

export function resolveReference<T extends Reference>(reference: T): T & { resource?: unknown } {
  if (!reference.reference) return reference;
  const [type, id] = reference.reference.split("/");
  const stored = getResource(type as ResourceType, id);
  return { ...reference, resource: stored ?? (reference as { resource?: unknown }).resource };
}

export function getReferenceId(reference: Reference | undefined): string | undefined {
  return reference?.reference?.split("/").pop();
}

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
  const at = now();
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

export function cacheGet(path: string, data: unknown): void {
  getCache$[path].set({ at: now(), data });
}

export function readCachedGet(path: string): unknown {
  return getCache$[path].get()?.data;
}

/** Keeps a draft for the user who wrote it, also when that user has signed out meanwhile. */
export function keepDraft(owner: string | undefined, draft: FhirResource): void {
  drafts.change(owner, draft.resourceType, (others) => ({ ...(others as object), [draft.id ?? ""]: draft }));
}

export const ongoingConsultationActions = {
  start: (consultation: OngoingConsultation) => ongoingConsultation$.current.set(consultation),
  clear: (id?: string) => {
    const current = ongoingConsultation$.current.get();
    if (current && (!id || id === current.id)) ongoingConsultation$.current.delete();
  },
  get: () => ongoingConsultation$.current.get(),
};

/** Forgets what belongs to the session; resolves once the demo data are back. */
export async function clearSessionCaches(): Promise<void> {
  getCache$.set({});
  user$.set({});
  await Promise.all([fillResource(), fillUsers()]);
}
