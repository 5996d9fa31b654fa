import type { Bundle, Communication, FhirResource, Reference } from "fhir/r4";
import type { UserProfile } from "#/fhir/userProfile";
import { takeTurns } from "#/platform/turns";
import { afterAnswer, failureOf, isOutage, isRefusal, statusOf, wasAnswered } from "./answers";
import type { Client } from "./Client";
import { FhirError, type RequestOptions, type SearchParams, type SearchResult } from "./FhirClient";
import { clearSessionCaches } from "./fillStores";
import { showInKeptAnswers } from "./keptAnswers";
import { getResource } from "./localRecords";
import { isOnline } from "./network";
import { dropQueued, enqueue, type QueuedMutation, queuedBefore } from "./offlineQueue";
import { needsConnection } from "./onlineOnlyWrites";
import { pathTo } from "./pathTo";
import type { AuthEvent } from "./session";
import { shareSession } from "./sharedSession";
import {
  cacheGet,
  dataOwner$,
  endSession,
  general$,
  getCache$,
  readCachedGet,
  saveStores,
  signedInUser,
} from "./stores";
import { WaitingWrites } from "./WaitingWrites";
import { subjectOf } from "./writeSubject";

const SESSION_LENGTH = 3_600_000;
/** So long a silent server may keep the screen from showing what was read before. */
const SILENCE = 4_000;

export interface SessionStart {
  loginId?: string;
  expiresAt?: Date | string;
  user?: UserProfile;
}

export interface ReadOptions extends RequestOptions {
  /** Called when the server's answer comes after a kept one has been given in its place. */
  onLateAnswer?: (answer: unknown) => void;
}

export interface WriteOptions {
  /** What is sent where the write has to wait, if not the body itself: "now" is another time by then. */
  laterBody?: unknown;
  /** Waits also when the server fails: for a write that nobody is there to repeat. */
  keepsTrying?: boolean;
  /** Waits also when the sending broke off while the device believed to be online: for photographs. */
  outlastsCuts?: boolean;
}

export type ProfileChanges = Partial<UserProfile> | ((stored: UserProfile) => Partial<UserProfile>);

interface Bootstrap {
  profile?: UserProfile;
  notifications?: Communication[];
}

/** The one way to the server for every screen: session, stored answers and waiting writes included. */
export class FhirStateSync {
  private readonly inflightReads = new Map<string, Promise<FhirResource>>();
  /** Who the client's token belongs to; the stored profile can be gone while the token is still held. */
  private tokenHolder: { token: string; userId?: string } | undefined;
  private signOuts = 0;
  private readonly waiting: WaitingWrites;
  private unsubscribeAuthState?: () => void;
  private readonly leaveSharedSession: () => void;

  constructor(private readonly client: Client) {
    this.setupEventListeners();
    this.waiting = new WaitingWrites(client, (token) =>
      token && this.tokenHolder?.token === token ? this.tokenHolder.userId : undefined,
    );
    // The device gives the stored session back only after this service was built.
    this.unsubscribeAuthState = general$.authState.onChange(({ value }) => {
      if (!value?.token) client.forgetStored();
      else if (!client.getAccessToken()) this.initializeFromStore();
    });
    this.leaveSharedSession = shareSession(this.endWithOtherTab);
    this.initializeFromStore();
  }

  destroy(): void {
    this.leaveSharedSession();
    this.client.off("auth", this.handleAuthChange);
    this.client.off("profile", this.handleProfileChange);
    this.client.off("error", this.handleAuthError);
    this.waiting.destroy();
    this.unsubscribeAuthState?.();
  }

  // Session

  async ensureAuthenticated(): Promise<boolean> {
    const { token, expiresAt } = general$.authState.get() ?? {};
    if (!token) return false;
    return !isOnline() || !expiresAt || Date.parse(expiresAt) > Date.now();
  }

  async startLogin(credentials: object, user?: UserProfile): Promise<{ login?: string; code?: string }> {
    try {
      const reply = await this.client.startLogin(credentials);
      if (reply.code) {
        await this.client.processCode(reply.code);
        await this.completeAuth({ loginId: reply.login, user });
      }
      return reply;
    } catch (error) {
      throw this.reported("Login error:", error);
    }
  }

  async completeAuth({ loginId, expiresAt, user }: SessionStart): Promise<void> {
    const { signOuts } = this;
    const token = this.client.getAccessToken();
    const { profile, notifications } = await this.readBootstrap();
    if (user) await this.justUpdateProfile(user);
    // Signed out, or in as somebody else, while the answers were on their way.
    if (signOuts !== this.signOuts || token !== this.client.getAccessToken()) return;

    this.client.emit("auth", {
      accessToken: token,
      isAuthenticated: true,
      loginId,
      profile,
      notifications: (notifications ?? []).filter(({ received }) => !received),
      expiresAt: new Date(expiresAt ?? Date.now() + SESSION_LENGTH),
    });
  }

  async initializeFromStore(): Promise<void> {
    const { token, loginId, expiresAt } = general$.authState.get() ?? {};
    if (!token || !expiresAt) return;
    if (!loginId || !(Date.parse(expiresAt) > Date.now())) {
      endSession();
      return;
    }
    this.client.setAccessToken(token);
    this.client.setActiveLogin(loginId);
    this.tokenHolder = { token, userId: signedInUser() };
    if (!isOnline()) return;
    try {
      await this.completeAuth({ loginId, expiresAt });
    } catch (error) {
      // This is the offline case, whatever the network monitor says: nobody is signed out because a server
      // is down. As the monitor won't tell of its return either, the waiting writes try for themselves.
      if (isOutage(error)) return this.waiting.sendAll();
      console.error("Auth restoration failed:", error);
      if (general$.authState.token.get() === token) endSession();
    }
  }

  async signOut(): Promise<void> {
    this.signOuts++;
    try {
      if (isOnline()) await this.client.signOut();
      this.client.emit("auth", { isAuthenticated: false });
    } catch (error) {
      console.error("Sign out error:", error);
      endSession();
    }
    clearSessionCaches().catch((error) => console.error("Failed to clear session caches:", error));
    await saveStores();
  }

  /** Nothing of the old session goes on here: its requests under way find their token gone. */
  private readonly endWithOtherTab = () => {
    this.signOuts++;
    if (this.client.getAccessToken()) this.client.signOut();
    this.handleAuthChange({ isAuthenticated: false });
  };

  // Reads

  async get<T = unknown>(path: string, options: ReadOptions = {}): Promise<T> {
    if (!(await this.ensureAuthenticated())) {
      // It ran out while the application was open, whose pages would stay empty without a way to sign in.
      if (general$.authState.token.get()) endSession();
      throw new Error("Utilisateur non authentifié");
    }
    if (!isOnline()) {
      const cached = readCachedGet(path);
      if (cached === undefined) throw new Error(`Offline: ${path} not cached`);
      return cached as T;
    }
    const kept = readCachedGet(path);
    const answer = this.ask<T>(path, options);
    if (kept === undefined) return answer;
    const token = general$.authState.token.get();
    return unlessSilent(answer, kept as T, (late) => {
      if (general$.authState.token.get() === token) options.onLateAnswer?.(late);
    });
  }

  private async ask<T>(path: string, { onLateAnswer: _, ...options }: ReadOptions): Promise<T> {
    const token = general$.authState.token.get();
    const isSameSession = () => general$.authState.token.get() === token;
    try {
      const answer = await this.client.get<T>(path, options);
      if (isSameSession()) cacheGet(path, answer);
      return answer;
    } catch (error) {
      if (isSameSession() && isWithdrawn(error)) getCache$[path].delete();
      const cached = isSameSession() && statusOf(error) === undefined ? readCachedGet(path) : undefined;
      if (cached !== undefined) return cached as T;
      throw this.reported("GET error:", error);
    }
  }

  async readResource<T extends FhirResource = FhirResource>(type: T["resourceType"], id: string): Promise<T> {
    const local = getResource(type, id) as T | undefined;
    const key = `${type}/${id}`;
    if (!isOnline()) {
      if (!local) throw new Error(`Offline: ${key} not in cache`);
      return local;
    }
    const running = this.inflightReads.get(key);
    if (running) return running as Promise<T>;

    const reading = this.client
      .readResource<T>(type, id)
      .catch((error) => {
        if (local) return local;
        if (!isMissing(error)) this.client.emit("error", error);
        throw error;
      })
      .finally(() => this.inflightReads.delete(key));
    this.inflightReads.set(key, reading);
    return reading;
  }

  async readReference<T extends FhirResource = FhirResource>(reference: Reference): Promise<T | undefined> {
    const [type, id] = (reference.reference ?? "").split("/");
    if (!type || !id) return undefined;
    try {
      return await this.readResource<T>(type as T["resourceType"], id);
    } catch (error) {
      if (isMissing(error)) return undefined;
      throw error;
    }
  }

  searchResources<T extends FhirResource = FhirResource>(
    type: T["resourceType"],
    params?: SearchParams,
    options?: RequestOptions,
  ): Promise<SearchResult<T>> {
    return this.announced(this.client.searchResources<T>(type, params, options));
  }

  executeBatch(bundle: Bundle): Promise<Bundle> {
    return this.announced(this.client.executeBatch(bundle));
  }

  // Writes

  /** Sends JSON; without a connection the write waits and its own body is the answer. */
  async mutate<T = unknown>(
    url: string,
    method: QueuedMutation["method"],
    body?: unknown,
    { laterBody = body, keepsTrying = false, outlastsCuts = false }: WriteOptions = {},
  ): Promise<T> {
    const owner = signedInUser();
    const canWait = !needsConnection(method, url);
    const keep = (cuts?: number) => this.keep({ method, url, body: laterBody }, owner, cuts);
    if (!isOnline()) {
      if (!canWait) throw new Error(`Offline: ${method} ${url} needs a connection`);
      await keep();
      return body as T;
    }
    try {
      if (!(await this.ensureAuthenticated())) throw new Error("Utilisateur non authentifié");
      return await this.inOrder({ method, url, body }, () => this.sendJson<T>({ method, url, body }));
    } catch (error) {
      if (canWait && !isOnline() && !wasAnswered(error)) {
        await keep(1);
        return body as T;
      }
      const isKept = keepsTrying ? !isRefusal(error) : outlastsCuts && !wasAnswered(error);
      if (canWait && isKept) {
        await keep(1);
        this.waiting.retryLater();
        return body as T;
      }
      throw this.reported("Mutation error:", error);
    }
  }

  createResource<T extends FhirResource>(resource: T, options?: RequestOptions): Promise<T> {
    const entry = { method: "POST", url: resource.resourceType, body: resource } as const;
    return this.sendOrKeep(entry, () => this.client.createResource(resource, options), resource);
  }

  updateResource<T extends FhirResource>(resource: T, options?: RequestOptions): Promise<T> {
    const url = pathTo`${resource.resourceType}/${resource.id ?? ""}`;
    const entry = { method: "PUT", url, body: resource } as const;
    return this.sendOrKeep(entry, () => this.client.updateResource(resource, options), resource);
  }

  deleteResource(type: string, id: string, options?: RequestOptions): Promise<unknown> {
    const entry = { method: "DELETE", url: pathTo`${type}/${id}` } as const;
    return this.sendOrKeep(entry, () => this.client.deleteResource(type, id, options), undefined);
  }

  async justUpdateProfile(user: UserProfile): Promise<UserProfile | undefined> {
    if (!(await this.ensureAuthenticated())) return undefined;
    return takeTurns("profile", () => this.putProfile(user));
  }

  /**
   * Changes follow one another, each made to the profile as the one before has left it. A change to one
   * extension is given as a function: the list it writes holds all the others too.
   */
  async updateProfile(changes: ProfileChanges): Promise<UserProfile | undefined> {
    if (!(await this.ensureAuthenticated())) return undefined;
    const userId = signedInUser();
    return takeTurns("profile", async () => {
      try {
        const stored = general$.userProfile.get();
        if (!stored || stored.id !== userId) throw new Error("Aucun profil en memoire");
        const changed = typeof changes === "function" ? changes(stored) : changes;
        const saved = await this.putProfile({ ...stored, ...changed });
        this.announceProfile(saved, userId);
        return saved;
      } catch (error) {
        throw this.reported("Profile update error:", error);
      }
    });
  }

  async changePassword(body: object): Promise<UserProfile | undefined> {
    if (!(await this.ensureAuthenticated())) return undefined;
    const userId = signedInUser();
    try {
      const reply = await this.mutate<UserProfile>("me/change-password", "PUT", body);
      this.announceProfile(reply, userId);
      return reply;
    } catch (error) {
      throw this.reported("Password change error:", error);
    }
  }

  // Events of the client

  private setupEventListeners() {
    this.client.on("auth", this.handleAuthChange);
    this.client.on("profile", this.handleProfileChange);
    this.client.on("error", this.handleAuthError);
  }

  private readonly handleAuthChange = (event: AuthEvent) => {
    const { isAuthenticated, accessToken, loginId, profile, notifications, expiresAt } = event;
    if (!isAuthenticated || !accessToken) {
      endSession();
      general$.toasts.set([]);
      return;
    }
    const userId = profile ? profile.id : signedInUser();
    takeOverData(userId);
    // Their answers are for the session that asked.
    this.inflightReads.clear();
    this.client.setAccessToken(accessToken);
    if (loginId) this.client.setActiveLogin(loginId);
    this.tokenHolder = { token: accessToken, userId };
    general$.set((state) => ({
      ...state,
      authState: { loginId: loginId ?? "", token: accessToken, expiresAt: expiresAt?.toISOString() },
      userProfile: profile ?? state.userProfile,
      toasts: notifications,
    }));
    if (isOnline()) this.waiting.sendAll();
  };

  private readonly handleProfileChange = (profile: UserProfile | undefined) => {
    if (profile) general$.userProfile.set(profile);
  };

  private readonly handleAuthError = (error: unknown) => {
    console.error("Auth error:", error);
    if (!(error instanceof FhirError) || error.status !== 401 || error.isOutdated) return;
    general$.error.set(error.message);
    endSession();
  };

  // Steps of the above

  /** Lets earlier writes about the same go first, so that they can't undo this one later. */
  private async inOrder<T>(entry: QueuedMutation, send: () => Promise<T>): Promise<T> {
    const earlier = await queuedBefore(entry).catch(() => []);
    if (earlier.length === 0) return send();
    await this.waiting.sendWrites(subjectOf(entry));
    const answer = await send();
    await dropQueued(earlier).catch((error) => console.warn("Replaced writes not dropped:", error));
    return answer;
  }

  /** An address that can't be asked would never leave the queue. */
  private async keep(entry: QueuedMutation, owner: string | undefined, cuts?: number): Promise<void> {
    this.client.buildUrl(entry.url);
    await enqueue(entry, owner, cuts);
    if (entry.method === "PUT" && owner === signedInUser()) showInKeptAnswers(entry.body);
  }

  private async sendOrKeep<T>(entry: QueuedMutation, send: () => Promise<T>, kept: T): Promise<T> {
    const owner = signedInUser();
    let cuts = 0;
    if (isOnline()) {
      try {
        return await this.inOrder(entry, send);
      } catch (error) {
        if (isOnline() || wasAnswered(error)) {
          this.client.emit("error", error);
          throw error;
        }
        cuts = 1;
      }
    }
    await this.keep(entry, owner, cuts);
    return kept;
  }

  private async sendJson<T>({ method, url, body }: QueuedMutation): Promise<T> {
    const address = this.client.buildUrl(url);
    const response = await this.client.fetch(address, {
      method,
      headers: { "Content-Type": "application/json", ...this.client.authorization(address) },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    if (response.ok) return afterAnswer(response.json() as Promise<T>);
    throw await failureOf(response, `Mutation error: ${response.statusText}`);
  }

  private async putProfile(user: UserProfile): Promise<UserProfile> {
    try {
      return await this.mutate<UserProfile>("me/user", "PUT", user);
    } catch (error) {
      throw this.reported("Profile update error:", error);
    }
  }

  private announceProfile(profile: UserProfile, userId: string | undefined) {
    if (signedInUser() === userId) this.client.emit("profile", profile);
  }

  private async readBootstrap(): Promise<Bootstrap> {
    const type = general$.tenantSettings.type.get();
    if (type && type !== "admin") return this.client.get<Bootstrap>(`${type}/bootstrap`);
    const { user } = await this.client.get<{ user?: UserProfile }>("auth/me");
    const notifications = type
      ? await this.client.get<Communication[]>(`${type}/notifications`).catch(() => [])
      : [];
    return { profile: user, notifications };
  }

  private reported(label: string, error: unknown): unknown {
    console.error(label, error);
    this.client.emit("error", error);
    return error;
  }

  private async announced<T>(answer: Promise<T>): Promise<T> {
    try {
      return await answer;
    } catch (error) {
      this.client.emit("error", error);
      throw error;
    }
  }
}

/** Stored answers and records of another user must not reach this one. */
function takeOverData(userId: string | undefined) {
  const owner = dataOwner$.id.get();
  if (owner === userId) return;
  if (owner !== undefined) {
    clearSessionCaches().catch((error) => console.error("Failed to clear session caches:", error));
  }
  dataOwner$.set({ id: userId });
}

/** What the user may no longer read isn't kept for times without a connection either. */
const isWithdrawn = (error: unknown) => statusOf(error) === 403 || isMissing(error);

const isMissing = (error: unknown) => [404, 410].includes(statusOf(error) ?? 0);

/** The answer, or the kept one when the server says nothing for a while. */
function unlessSilent<T>(answer: Promise<T>, kept: T, onLateAnswer: (answer: T) => void): Promise<T> {
  return new Promise((resolve, reject) => {
    let isLate = false;
    const patience = setTimeout(() => {
      isLate = true;
      resolve(kept);
    }, SILENCE);
    answer.then(
      (value) => {
        clearTimeout(patience);
        if (isLate) onLateAnswer(value);
        resolve(value);
      },
      (error) => {
        clearTimeout(patience);
        reject(error);
      },
    );
  });
}
