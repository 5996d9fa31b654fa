/*
 * Connects one client to React: it starts the background services, waits for the stored data, then
 * follows the tenant's environment and hands everything to screens through a context. Session,
 * theme and language live in the general$ store and are only read here, so a change made anywhere
 * in that store redraws the screens. Operations go to the FhirStateSync created by the effect, and
 * most of them reject until it exists.
 */
import type { FhirResource, Reference } from "fhir/r4";
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from "react";
import { getDeviceLanguage } from "#/fhir/deviceLanguage";
import { parseReference } from "#/fhir/references";
import { i18n } from "#/i18n/i18n";
import type { Client, TenantEnvironment } from "./Client";
import { loadDictations } from "./dictationQueue";
import { followEnvironment } from "./environment";
import { FhirStateSync } from "./FhirStateSync";
import { useValue } from "./hooks/useValue";
import { startNetworkMonitoring, stopNetworkMonitoring } from "./network";
import { loadRefusedWrites } from "./refusedWrites";
import { general$, loadStores, type ThemeMode } from "./stores";

/** A browser can leave its storage unanswered; the application then starts from the defaults. */
const STORAGE_PATIENCE = 5_000;

type Resolvable = Reference & { resource?: FhirResource };

/**
 * Picked from the class, so a changed signature there shows up here as a type error instead of
 * drifting apart.
 */
type SyncOperations = Pick<
  FhirStateSync,
  | "get"
  | "mutate"
  | "startLogin"
  | "ensureAuthenticated"
  | "updateProfile"
  | "changePassword"
  | "readResource"
  | "createResource"
  | "updateResource"
  | "deleteResource"
  | "signOut"
>;

/** What every screen reaches through `useClient`. */
export interface ClientContext extends SyncOperations {
  clientRef?: { readonly current: Client };
  client?: Client;
  /** Fills the reference's `resource`; a failed read leaves it without one. */
  resolveReference: <T extends Reference>(reference: T) => Promise<T & { resource?: FhirResource }>;
  /** Absent on the very first draw. */
  fhirSync?: FhirStateSync;
  /** The tenant environment; absent until start-up knows one. */
  env?: TenantEnvironment;
  isAuthenticated: boolean;
  theme?: ThemeMode;
  setTheme: (theme: ThemeMode) => void;
  language?: string;
  setLanguage: (code: string) => void;
  searchResources: <T extends FhirResource = FhirResource>(
    type: T["resourceType"],
    params?: Parameters<FhirStateSync["searchResources"]>[1],
  ) => ReturnType<typeof FhirStateSync.prototype.searchResources<T>>;
}

/**
 * The returned function is async, so the failure arrives as a rejected promise that names the
 * operation, not as an exception during a draw.
 */
const notImplemented = (name: string) => async (): Promise<never> => {
  throw new Error(`${name} is not implemented`);
};

/** Screens shown without a provider get this. */
export const ClientContext = createContext<ClientContext>({
  resolveReference: notImplemented("resolveReference"),
  get: notImplemented("get"),
  mutate: notImplemented("mutate"),
  startLogin: notImplemented("startLogin"),
  readResource: notImplemented("readResource"),
  searchResources: notImplemented("searchResources"),
  createResource: notImplemented("createResource"),
  updateResource: notImplemented("updateResource"),
  deleteResource: notImplemented("deleteResource"),
  isAuthenticated: false,
  // Unlike the operations above, the remaining ones answer quietly: a screen without a provider
  // counts as signed out.
  ensureAuthenticated: async () => false,
  updateProfile: async () => undefined,
  changePassword: async () => undefined,
  signOut: async () => console.log(""),
  setLanguage: (code) => console.log(code),
  setTheme: (theme) => console.log(theme),
});

export const useClient = (): ClientContext => useContext(ClientContext);

export function ClientProvider({ client, children }: PropsWithChildren<{ client: Client }>) {
  const [fhirSync, setFhirSync] = useState<FhirStateSync>();
  const [env, setEnv] = useState<TenantEnvironment>();
  // Derived from the stored profile, so there is no separate flag that could disagree with it.
  const isAuthenticated = useValue(general$.userProfile) !== undefined;
  const theme = useValue(general$.userSettings.theme);
  const language = useValue(general$.userSettings.language);

  useEffect(() => {
    const stop = startServices(client, setFhirSync, setEnv);
    return () => {
      stop();
      // Until the next sync is in place, operations reject as not ready instead of reaching the
      // destroyed one.
      setFhirSync(undefined);
    };
  }, [client]);

  const context: ClientContext = {
    ...operationsOf(fhirSync),
    clientRef: { current: client },
    client,
    fhirSync,
    env,
    isAuthenticated,
    theme,
    setTheme: (mode) => general$.userSettings.theme.set(mode),
    language,
    // The choice goes round through the client: setLanguage("fr") emits language, storeLanguage
    // writes "fr" to the store, and the store's change makes switchLanguage load it. The theme has
    // no such detour and is written to the store directly.
    setLanguage: (code) => client.setLanguage(code),
  };
  return <ClientContext.Provider value={context}>{children}</ClientContext.Provider>;
}

/**
 * Starts everything that lives as long as the client is shown and returns the function that undoes
 * it. The sync is handed out at once, while following the environment waits for begin.
 */
function startServices(
  client: Client,
  setFhirSync: (fhirSync: FhirStateSync) => void,
  setEnv: (env: TenantEnvironment) => void,
): () => void {
  let isStopped = false;
  let leaveEnvironment: (() => void) | undefined;
  const storeLanguage = (code: string) => general$.userSettings.language.set(code);

  startNetworkMonitoring();
  const fhirSync = new FhirStateSync(client);
  setFhirSync(fhirSync);
  // Both listeners are attached before begin can run, so nothing emitted while the environment is
  // followed is missed.
  client.on("language", storeLanguage);
  client.on("env", setEnv);
  const unwatchLanguage = general$.userSettings.language.onChange(({ value }) => switchLanguage(value));

  // Preparing the application for a tenant must find the user's stored choices and records in place.
  const begin = () => {
    clearTimeout(patience);
    // Both the timer and the finished loading call begin, in either order. If storage answers
    // after 6 seconds, the timer has already begun at 5, and leaveEnvironment being set turns the
    // second call away.
    if (isStopped || leaveEnvironment) return;
    // Until preparation has chosen one, the device's language is the best guess.
    switchLanguage(general$.userSettings.language.get() || getDeviceLanguage());
    leaveEnvironment = followEnvironment(client, setEnv);
  };
  // begin reads this constant, which works because neither the timer nor the promise calls it
  // before this line has finished.
  const patience = setTimeout(begin, STORAGE_PATIENCE);
  Promise.all([loadStores(), loadDictations(), loadRefusedWrites()]).then(begin);

  return () => {
    // The loading can't be cancelled, so its later call of begin has to find this flag; otherwise
    // it would follow the environment for a provider that is gone.
    isStopped = true;
    clearTimeout(patience);
    fhirSync.destroy();
    stopNetworkMonitoring();
    leaveEnvironment?.();
    unwatchLanguage();
    // off compares by identity, so these must be the very functions given to on.
    client.off("env", setEnv);
    client.off("language", storeLanguage);
  };
}

/**
 * Callers don't wait for the switch, so a failure is caught here and ends as a warning.
 */
function switchLanguage(code: string | undefined) {
  i18n.changeLanguage(code).catch((error) => console.warn("Language not available:", error));
}

function operationsOf(fhirSync: FhirStateSync | undefined) {
  // Being async, it turns an absent sync into a rejected promise, so callers have one way of
  // failing to handle.
  const ready = async () => {
    if (!fhirSync) throw new Error("FhirSync non initialisé");
    return fhirSync;
  };
  const operations: SyncOperations & Pick<ClientContext, "searchResources" | "resolveReference"> = {
    get: async (path, options) => (await ready()).get(path, options),
    mutate: async (url, method, body, options) => (await ready()).mutate(url, method, body, options),
    startLogin: async (credentials, user) => (await ready()).startLogin(credentials, user),
    // Answers false before the sync exists, where the other calls to it reject.
    ensureAuthenticated: async () => (fhirSync ? fhirSync.ensureAuthenticated() : false),
    updateProfile: async (changes, options) => (await ready()).updateProfile(changes, options),
    changePassword: async (body) => (await ready()).changePassword(body),
    readResource: async (type, id) => (await ready()).readResource(type, id),
    searchResources: async (type, params) => (await ready()).searchResources(type, params),
    createResource: async (resource) => (await ready()).createResource(resource),
    updateResource: async (resource) => (await ready()).updateResource(resource),
    deleteResource: async (type, id) => (await ready()).deleteResource(type, id),
    signOut: async () => (await ready()).signOut(),
    // Changes the caller's own object and returns it. Without a reference string, or with a
    // resource already there, nothing is read.
    resolveReference: async <T extends Reference>(reference: T) => {
      const resolvable: T & Resolvable = reference;
      if (!reference.reference || resolvable.resource) return resolvable;
      try {
        // Parsing happens inside the try as well, so a reference that can't be parsed, or a sync
        // that isn't ready, is treated like a failed read.
        resolvable.resource = await operations.readResource(...(parseReference(reference) as ReadArguments));
      } catch {
        // The reference then simply shows without its resource.
      }
      return resolvable;
    },
  };
  return operations;
}

/**
 * Gives the parsed reference the tuple shape that the spread into readResource needs. It acts on
 * types alone and checks nothing at run time.
 */
type ReadArguments = [type: FhirResource["resourceType"], id: string];
