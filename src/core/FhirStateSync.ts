import type { Communication } from "fhir/r4";
import type { UserProfile } from "#/fhir/userProfile";
import { takeTurns } from "#/platform/turns";
import { isOutage } from "./answers";
import type { Client } from "./Client";
import { PROFILE } from "./currentBody";
import { FhirError } from "./FhirClient";
import { clearSessionCaches } from "./fillStores";
import { latestProfile, readWithWrites } from "./keptAnswers";
import { isOnline } from "./network";
import { ServerWrites, type WriteOptions } from "./ServerWrites";
import type { AuthEvent } from "./session";
import { shareSession } from "./sharedSession";
import { dataOwner$, endSession, expireSession, general$, saveStores, signedInUser } from "./stores";

const SESSION_LENGTH = 3_600_000;

export interface SessionStart {
  loginId?: string;
  expiresAt?: Date | string;
  user?: UserProfile;
}

export type ProfileChanges = Partial<UserProfile> | ((stored: UserProfile) => Partial<UserProfile>);

interface Bootstrap {
  profile?: UserProfile;
  notifications?: Communication[];
}

/** The one way to the server for every screen: session, stored answers and waiting writes included. */
export class FhirStateSync extends ServerWrites {
  private signOuts = 0;
  private readonly unsubscribeAuthState: () => void;
  private readonly leaveSharedSession: () => void;

  constructor(client: Client) {
    super(client);
    this.setupEventListeners();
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
    this.client.onAuthError = undefined;
    this.sender.destroy();
    this.unsubscribeAuthState();
  }

  // Session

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
    const { profile: stored, notifications } = await this.readBootstrap();
    const profile = stored && (await latestProfile(stored));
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

  private async readBootstrap(): Promise<Bootstrap> {
    const type = general$.tenantSettings.type.get();
    // The user may change the profile while this is on its way.
    const read = <T>(path: string) => readWithWrites(path, () => this.client.get<T>(path));
    if (type && type !== "admin") return read<Bootstrap>(`${type}/bootstrap`);
    const { user } = await read<{ user?: UserProfile }>("auth/me");
    const notifications = type
      ? await this.client.get<Communication[]>(`${type}/notifications`).catch(() => [])
      : [];
    return { profile: user, notifications };
  }

  async initializeFromStore(): Promise<void> {
    const { token, loginId, expiresAt } = general$.authState.get() ?? {};
    if (!token || !expiresAt) return;
    if (!loginId || !(Date.parse(expiresAt) > Date.now())) return this.endStoredSession();
    this.client.setAccessToken(token);
    this.client.setActiveLogin(loginId);
    this.tokenHolder = { token, userId: signedInUser() };
    if (!isOnline()) return;
    try {
      await this.completeAuth({ loginId, expiresAt });
    } catch (error) {
      // This is the offline case, whatever the network monitor says: nobody is signed out because a server
      // is down. As the monitor won't tell of its return either, the waiting writes try for themselves.
      if (isOutage(error)) return this.sender.sendAll();
      console.error("Auth restoration failed:", error);
      if ([token, undefined].includes(general$.authState.token.get())) this.endStoredSession();
    }
  }

  /** Nothing was begun in it yet that its user would want to go on with. */
  private endStoredSession() {
    this.endExpiredSession();
    endSession();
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

  /**
   * Nothing of the old session goes on here: its requests under way find their token gone. Its pages stay for the
   * moment that it takes to learn who is signed in now.
   */
  private readonly endWithOtherTab = () => {
    this.signOuts++;
    if (this.client.getAccessToken()) this.client.endSession();
    expireSession();
  };

  // The user's own profile

  async justUpdateProfile(user: UserProfile): Promise<UserProfile | undefined> {
    if (!(await this.ensureAuthenticated())) return undefined;
    const userId = signedInUser();
    return takeTurns("profile", async () => (signedInUser() === userId ? this.putProfile(user) : undefined));
  }

  /**
   * Changes follow one another, each made to the profile as the one before has left it, and on the server to the
   * profile as it stands there. A change to one extension is given as a function: the list it writes holds all the
   * others too.
   */
  async updateProfile(
    changes: ProfileChanges,
    options: Pick<WriteOptions, "keepsTrying"> = {},
  ): Promise<UserProfile | undefined> {
    if (!general$.authState.token.get()) return undefined;
    const userId = signedInUser();
    return takeTurns("profile", async () => {
      try {
        const stored = general$.userProfile.get();
        if (!stored || stored.id !== userId) throw new Error("Aucun profil en memoire");
        const changed = typeof changes === "function" ? changes(stored) : changes;
        const saved = await this.putProfile({ ...stored, ...changed }, { ...options, before: stored });
        this.announceProfile(saved, userId);
        return saved;
      } catch (error) {
        throw this.reported("Profile update error:", error);
      }
    });
  }

  async changePassword(body: object): Promise<UserProfile | undefined> {
    if (!general$.authState.token.get()) return undefined;
    const userId = signedInUser();
    try {
      const reply = await this.mutate<UserProfile>("me/change-password", "PUT", body);
      this.announceProfile(reply, userId);
      return reply;
    } catch (error) {
      throw this.reported("Password change error:", error);
    }
  }

  private async putProfile(user: UserProfile, options?: WriteOptions): Promise<UserProfile> {
    try {
      return await this.mutate<UserProfile>(PROFILE, "PUT", user, options);
    } catch (error) {
      throw this.reported("Profile update error:", error);
    }
  }

  private announceProfile(profile: UserProfile, userId: string | undefined) {
    if (signedInUser() === userId) this.client.emit("profile", profile);
  }

  // Events of the client

  private setupEventListeners() {
    this.client.on("auth", this.handleAuthChange);
    this.client.on("profile", this.handleProfileChange);
    this.client.on("error", this.handleAuthError);
    // Of requests that don't go through this service, such as for missed notifications.
    this.client.onAuthError = this.handleAuthError;
  }

  private readonly handleAuthChange = (event: AuthEvent) => {
    const { isAuthenticated, accessToken, loginId, profile, notifications, expiresAt } = event;
    if (!isAuthenticated || !accessToken) {
      endSession();
      return;
    }
    const userProfile = profile ?? (general$.hasExpired.get() ? undefined : general$.userProfile.get());
    const userId = userProfile?.id;
    takeOverData(userId);
    this.leaveRunningReads();
    this.client.setAccessToken(accessToken);
    if (loginId) this.client.setActiveLogin(loginId);
    this.tokenHolder = { token: accessToken, userId };
    general$.set((state) => ({
      ...state,
      authState: { loginId: loginId ?? "", token: accessToken, expiresAt: expiresAt?.toISOString() },
      userProfile,
      hasExpired: undefined,
      toasts: notifications,
      error: undefined,
    }));
    if (isOnline()) this.sender.sendAll();
  };

  private readonly handleProfileChange = (profile: UserProfile | undefined) => {
    if (profile) general$.userProfile.set(profile);
  };

  private readonly handleAuthError = (error: unknown) => {
    console.error("Auth error:", error);
    if (!(error instanceof FhirError) || error.status !== 401 || error.isOutdated) return;
    general$.error.set(error.message);
    expireSession();
  };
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
