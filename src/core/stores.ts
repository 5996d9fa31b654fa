import type { Communication, FhirResource } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { fhirContext } from "#/fhir/context";
import { getExtension, getExtensionCodes } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";
import type { ValueSetMap } from "#/fhir/valueSets/types";
import { sealsAnswers } from "#/platform/sealing";
import { rememberVersion, versionOf } from "./answerVersions";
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
  userSettings?: {
    theme?: ThemeMode;
    language?: string;
    /** The last one whose texts were all there: one chosen without a connection has none yet. */
    readableLanguage?: string;
    isSidebarOpen?: boolean;
  };
  /** The session has run out, while its user's pages stay as they are until somebody signs in. */
  hasExpired?: boolean;
  /** Message of the failure that ended the session. */
  error?: string;
}

export type ResourceType = FhirResource["resourceType"];
export type StoredResource<T extends string = string> = Extract<FhirResource, { resourceType: T }>;

export interface TypeEntry<T extends string = string> {
  resource?: Table<StoredResource<T>>;
  lastUpdated?: Table<string>;
  /** From business identifier to resource id. */
  identifier?: Table<string>;
}

export type ResourceState = { [T in ResourceType]?: TypeEntry<T> };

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
  persist(general$, {
    name: "general",
    secretFields: ["authState"],
    // Where answers are sealed, so is what the server tells of the user.
    isSealed: sealsAnswers && ["userProfile", "toasts"],
  }),
  persist(resource$, { name: "resource" }),
  persist(getCache$, {
    name: "get-cache",
    isSealed: sealsAnswers,
    // A lifetime's record takes megabytes, most pages read it, and it seldom says anything new.
    isStored: (answer, stored) => {
      const [now, before] = [answer, stored].map((item) => (item as CachedAnswer).data);
      return versionOf(now) === versionOf(before) && compareObjects(now, before);
    },
    // Another tab may still save answers of the user who was signed in there.
    pack: (answer) => ({
      owner: dataOwner$.id.get(),
      version: versionOf((answer as CachedAnswer).data),
      answer,
    }),
    unpack: (stored) => {
      const { owner, version, answer } = stored as { owner?: string; version?: string; answer: CachedAnswer };
      if (owner !== dataOwner$.id.get()) return undefined;
      rememberVersion(answer.data, version);
      return answer;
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

/** Forgets on this device who was signed in, and what was still to be shown to that user. */
export function endSession(): void {
  general$.set(({ authState: _session, userProfile: _user, hasExpired: _, ...others }) => ({
    ...others,
    toasts: [],
  }));
}

/** Ends a session by itself: its user can sign in again and go on with what was being done. */
export function expireSession(): void {
  general$.set(({ authState: _session, ...others }) => ({
    ...others,
    toasts: [],
    hasExpired: others.userProfile !== undefined,
  }));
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

export function cacheGet(path: string, data: unknown): void {
  getCache$[path].set({ at: new Date().toISOString(), data });
}

export function readCachedGet(path: string): unknown {
  return getCache$[path].get()?.data;
}

/** Keeps a draft for the user who wrote it, also when that user has signed out meanwhile. */
export function keepDraft(owner: string | undefined, draft: FhirResource): void {
  drafts.change(owner, draft.resourceType, (others) => ({ ...(others as object), [draft.id ?? ""]: draft }));
}

export function dropDraft(owner: string | undefined, { resourceType, id = "" }: FhirResource): void {
  drafts.change(owner, resourceType, (others) => {
    // The same as before costs no writing.
    if (!others || !Object.hasOwn(others, id)) return others;
    const { [id]: _dropped, ...rest } = others as Table<object>;
    return rest;
  });
}

export const ongoingConsultationActions = {
  start: (consultation: OngoingConsultation) => ongoingConsultation$.current.set(consultation),
  clear: (id?: string) => {
    const current = ongoingConsultation$.current.get();
    if (current && (!id || id === current.id)) ongoingConsultation$.current.delete();
  },
  get: () => ongoingConsultation$.current.get(),
};
