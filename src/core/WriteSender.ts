import type { UserProfile } from "#/fhir/userProfile";
import { isLarge, patienceFor, withinTime } from "#/platform/withinTime";
import { afterAnswer, failureOf, isRefusal, statusOf, UnansweredError, wasAnswered } from "./answers";
import type { Client } from "./Client";
import { ACCESS_REQUEST, currentBody, PROFILE, SHARING } from "./currentBody";
import { onDictationKept } from "./dictationQueue";
import { refuseWebPage } from "./FhirClient";
import { keepWrite, latestProfile } from "./keptAnswers";
import { findArrived, findWished, isTimedLater, timed } from "./lostAnswers";
import { isOnline, isReachable, onNetworkChange } from "./network";
import { replayQueue, type Sender, sendPastQueue } from "./offlineQueue";
import { sendDictations } from "./sendDictations";
import { serverTime } from "./serverClock";
import { contact$, onContact } from "./serverNews";
import type { QueuedMutation } from "./storedWrites";
import { cacheGet, getCache$, signedInUser } from "./stores";
import { matterOf } from "./writeSubject";

/** Each further try waits twice as long: photos and recordings cost their sender data. */
const RETRY_PAUSE = { first: 10_000, longest: 3_600_000 };

/** So long a small write that can be sent again may go unanswered, as on a slow line. */
const PATIENCE = 30_000;
const LONGEST_PATIENCE = 60_000;

/** Bad gateway and gateway time-out: what stands before the server doesn't know what has become of the write. */
const UNANSWERED: readonly number[] = [502, 504];

/** Both change the user's profile, and answer it as it then is. */
const ANSWERED_BY_PROFILE: readonly string[] = [PROFILE, "me/pin"];

/** Sends writes to the server, each as the user's change to what is there by then. */
export class WriteSender {
  private retry: ReturnType<typeof setTimeout> | undefined;
  private pause = RETRY_PAUSE.first;
  private isStopped = false;
  /** The last try found no server, though the device has a connection by its own account. */
  private isCutOff = false;
  /** Breaks off what is under way when the device loses its connection: it would only hold up the next try. */
  private connection = new AbortController();
  private readonly unsubscribe: (() => void)[];

  constructor(
    private readonly client: Client,
    /** Whose session the client holds. */
    private readonly sessionOwner: () => string | undefined,
  ) {
    const sendNow = () => {
      this.pause = RETRY_PAUSE.first;
      this.isCutOff = false;
      this.sendAll();
    };
    this.unsubscribe = [
      onNetworkChange((state) => {
        if (isReachable(state)) return sendNow();
        this.connection.abort();
        this.connection = new AbortController();
      }),
      onContact(() => {
        if (this.isCutOff) sendNow();
      }),
      // Nothing else may tell that it can be transcribed by now.
      onDictationKept(() => this.retryLater(new Error("A recording waits"))),
    ];
  }

  destroy(): void {
    this.isStopped = true;
    for (const stop of this.unsubscribe) stop();
    clearTimeout(this.retry);
  }

  /** Something may have become sendable. Writes go first, then recordings. */
  async sendAll(): Promise<void> {
    await this.sendStored();
    await sendDictations(this.client, this.sessionOwner(), this.retryLater);
  }

  /** Sends a write that was just made, with what waits of its matter. */
  sendMade(write: QueuedMutation): Promise<void> {
    this.pause = RETRY_PAUSE.first;
    return this.sendStored(matterOf(write));
  }

  /** Never rejects. */
  private async sendStored(matter?: string): Promise<void> {
    const owner = this.sessionOwner();
    const send: Sender = async (entry, noteSending) => {
      try {
        return await this.deliver(entry, owner, noteSending);
      } catch (error) {
        this.retryLater(error);
        throw error;
      }
    };
    try {
      const { succeeded, discarded } = await replayQueue(send, owner ?? null, matter);
      if (succeeded > 0) console.info(`Offline sync: ${succeeded} mutations replayed`);
      if (discarded === 0) return;
      console.warn(`Offline sync: ${discarded} mutations discarded (max retries)`);
      // The refused change may have been the profile's, which shows it.
      const { user } = (await this.read("auth/me", owner)) as { user?: UserProfile };
      await this.showProfile(user);
    } catch (error) {
      console.error("Offline sync replay error:", error);
      this.retryLater(error);
    }
  }

  /** The server can be away while the device is online: no network change will tell of its return. */
  private readonly retryLater = (error: unknown) => {
    this.isCutOff ||= !wasAnswered(error);
    clearTimeout(this.retry);
    if (this.isStopped) return;
    this.retry = setTimeout(() => {
      this.pause = Math.min(this.pause * 2, RETRY_PAUSE.longest);
      if (isOnline()) this.sendAll();
    }, this.pause);
  };

  /** Sends what isn't kept on the device. */
  async sendAtOnce(write: QueuedMutation): Promise<unknown> {
    const owner = this.sessionOwner();
    return sendPastQueue(write, owner, async (entry) => {
      const answer = await this.request(entry, owner);
      keepWrite(entry, answer, owner);
      return answer;
    });
  }

  /** Gives the server's answer, or what stands in for one that was lost. */
  private async deliver(
    entry: QueuedMutation,
    owner: string | undefined,
    noteSending: () => Promise<unknown>,
  ): Promise<unknown> {
    const read = (path: string) => this.read(path, owner);
    const send = () =>
      this.request(entry, owner, Math.max(PATIENCE, this.patience()), noteSending).catch(async (error) => {
        const wished = isRefusal(error) && (await findWished(entry, error, read));
        if (!wished) throw error;
        return wished;
      });
    const arrived = entry.mayBeDone && (await findArrived(entry, read));
    const answer = arrived || (await send());
    keepWrite(entry, answer, owner);
    if (ANSWERED_BY_PROFILE.includes(entry.url)) await this.showProfile(answer as UserProfile, entry.id);
    if (ACCESS_REQUEST.test(entry.url)) renewSharing(read, owner).catch(() => undefined);
    return answer;
  }

  private async request(
    entry: QueuedMutation,
    owner: string | undefined,
    patience?: number,
    noteSending?: () => Promise<unknown>,
  ): Promise<unknown> {
    const { method, url } = entry;
    // The next try has to name the same time, and will know the server's clock.
    if (isTimedLater(entry) && serverTime() === undefined) await this.read("auth/me", owner);
    const body = await currentBody(timed(entry), (path) => this.read(path, owner));
    const text = body === undefined ? undefined : JSON.stringify(body);
    // Photographs may take minutes, which are lost where nobody is there to take them.
    if (isLarge(text)) await this.read("auth/me", owner);
    await noteSending?.();
    this.checkSession(owner);
    const address = this.client.buildUrl(url);
    const isResource = /^[A-Z]/.test(url);
    const headers = isResource
      ? this.client.buildHeaders({}, address)
      : { "Content-Type": "application/json", ...this.client.authorization(address) };
    try {
      const send = async (signal: AbortSignal) => {
        const response = await this.client.fetch(address, {
          method,
          headers,
          signal,
          ...(text !== undefined && { body: text }),
        });
        if (response.ok) refuseWebPage(response.headers.get("content-type"));
        if (UNANSWERED.includes(response.status)) throw new Error(`No answer: ${response.status}`);
        contact$.isLost.set(false);
        if (response.status === 204) return undefined;
        if (response.ok) return afterAnswer(response.json());
        throw await failureOf(response, `Mutation error: ${response.statusText}`);
      };
      return await withinTime(patienceFor(text, patience), send, this.connection.signal);
    } catch (error) {
      if (!wasAnswered(error)) throw new UnansweredError(String(error));
      throw statusOf(error) === 401 && (await this.hasSessionEnded()) ? new Error("Unauthorized") : error;
    }
  }

  /** The 401 of a write can also mean a wrong PIN or code. That of a read ends the session. */
  private hasSessionEnded(): Promise<boolean> {
    return this.client.get("auth/me").then(
      () => false,
      (error) => statusOf(error) === 401,
    );
  }

  /** The longer it has gone on in vain, the slower the line may be. */
  private readonly patience = () => Math.min(1.5 * this.pause, LONGEST_PATIENCE);

  /** What a write needs to know comes soon or not at all: the write goes out with the next try. */
  private async read(path: string, owner: string | undefined): Promise<unknown> {
    this.checkSession(owner);
    try {
      const send = (signal: AbortSignal) => this.client.get(path, { signal });
      return await withinTime(this.patience(), send, this.connection.signal);
    } catch (error) {
      // An answer that can't be read says nothing of the write, which hasn't been sent.
      if (statusOf(error) === undefined) throw new Error(String(error));
      throw statusOf(error) === 401 ? new Error("Unauthorized") : error;
    }
  }

  /** Nothing is sent for whoever has signed in since. */
  private checkSession(owner: string | undefined) {
    if (this.sessionOwner() !== owner) throw new Error("The session has changed");
  }

  private async showProfile(stored: UserProfile | undefined, since?: string) {
    const profile = stored?.id && (await latestProfile(stored, since));
    if (profile && profile.id === signedInUser()) this.client.emit("profile", profile);
  }
}

/** What an answered request has changed only the server can tell. */
async function renewSharing(read: (path: string) => Promise<unknown>, owner: string | undefined) {
  for (const path of Object.keys(getCache$.get()).filter((kept) => kept.split("?")[0] === SHARING)) {
    const state = await read(path);
    if (owner === signedInUser()) cacheGet(path, state);
  }
}
