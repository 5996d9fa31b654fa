import type { UserProfile } from "#/fhir/userProfile";
import { readRecordedFile } from "#/platform/recordedFile";
import { SENDING_PATIENCE, withinTime } from "#/platform/withinTime";
import { failureOf, statusOf } from "./answers";
import { findArrived, noteAnswer } from "./arrivedAdditions";
import { isAsWished } from "./asWished";
import type { Client } from "./Client";
import { ACCESS_REQUEST, currentBody, PROFILE, SHARING } from "./currentBody";
import { getAudio, type PendingDictation, replayDictations } from "./dictationQueue";
import { refuseWebPage } from "./FhirClient";
import { keepWrite } from "./keptAnswers";
import { isOnline, isReachable, onNetworkChange } from "./network";
import { replayQueue } from "./offlineQueue";
import { onContact } from "./serverNews";
import { cacheGet, getCache$, signedInUser } from "./stores";

/** Each further try waits twice as long: photos and recordings cost their sender data. */
const RETRY_PAUSE = { first: 30_000, longest: 3_600_000 };

/** Both change the user's profile, and answer it as it then is. */
const ANSWERED_BY_PROFILE: readonly string[] = [PROFILE, "me/pin"];

/** Sends what waits on the device once there is a connection and a session: writes first, then recordings. */
export class WaitingWrites {
  private retry: ReturnType<typeof setTimeout> | undefined;
  private pause = RETRY_PAUSE.first;
  private isStopped = false;
  /** The last try found no server, though the device has a connection by its own account. */
  private isCutOff = false;
  private readonly unsubscribe: (() => void)[];

  constructor(
    private readonly client: Client,
    /** Whose session the token opens. */
    private readonly holderOf: (token: string | undefined) => string | undefined,
  ) {
    const sendNow = () => {
      this.pause = RETRY_PAUSE.first;
      this.isCutOff = false;
      this.sendAll();
    };
    this.unsubscribe = [
      onNetworkChange((state) => {
        if (isReachable(state)) sendNow();
      }),
      onContact(() => {
        if (this.isCutOff) sendNow();
      }),
    ];
  }

  destroy(): void {
    this.isStopped = true;
    for (const stop of this.unsubscribe) stop();
    clearTimeout(this.retry);
  }

  async sendAll(): Promise<void> {
    await this.sendWrites();
    await this.sendDictations();
  }

  /** All of them, or those about one subject. Never rejects. */
  async sendWrites(subject?: string): Promise<void> {
    const { headers, owner, checkSession } = this.session();
    try {
      const { succeeded, discarded } = await replayQueue(
        (entry) =>
          this.insist(async (signal) => {
            const send = async (method: string, url: string, content?: unknown) => {
              checkSession();
              const response = await this.fetch(url, {
                method,
                headers: { "Content-Type": "application/json", ...headers },
                body: content === undefined ? undefined : JSON.stringify(content),
                signal,
              });
              if (response.ok) return response;
              throw await failureOf(response, `Replay failed: ${response.status} ${response.statusText}`);
            };
            const read = async (path: string) => (await send("GET", path)).json();
            const arrived = await findArrived(entry, read);
            if (arrived) return keepWrite(entry, arrived, owner ?? undefined);
            const answer = await currentBody(entry, read)
              .then((body) => send(entry.method, entry.url, body))
              .then((response) => response.json().catch(() => undefined))
              .catch(async (error) => {
                if (!(await isAsWished(entry, error, read))) throw error;
              });
            keepWrite(entry, answer, owner ?? undefined);
            await noteAnswer(entry, answer);
            if (ANSWERED_BY_PROFILE.includes(entry.url)) this.showProfile(answer);
            if (ACCESS_REQUEST.test(entry.url)) await renewSharing(read, owner).catch(() => undefined);
          }),
        owner,
        subject,
      );
      if (succeeded > 0) console.info(`Offline sync: ${succeeded} mutations replayed`);
      if (discarded === 0) return;
      console.warn(`Offline sync: ${discarded} mutations discarded (max retries)`);
      // The refused change may have been the profile's, which shows it.
      const session = await this.client.get<{ user?: UserProfile }>("auth/me").catch(() => undefined);
      this.showProfile(session?.user);
    } catch (error) {
      console.error("Offline sync replay error:", error);
      this.retryLater(this.isCutOff);
    }
  }

  /** The server can be away while the device is online: no network change will tell of its return. */
  retryLater(isCutOff = false): void {
    this.isCutOff = isCutOff;
    clearTimeout(this.retry);
    if (this.isStopped) return;
    this.retry = setTimeout(() => {
      this.pause = Math.min(this.pause * 2, RETRY_PAUSE.longest);
      if (isOnline()) this.sendAll();
    }, this.pause);
  }

  /** It may have been read again before the change was there. */
  private showProfile(stored: UserProfile | undefined) {
    if (stored?.id && stored.id === signedInUser()) this.client.emit("profile", stored);
  }

  private async sendDictations() {
    const { headers, owner, checkSession } = this.session();
    try {
      await replayDictations(async (dictation) => {
        const recording = await readRecording(dictation).catch((error) => {
          this.retryLater(this.isCutOff);
          throw error;
        });
        return this.insist(async (signal) => {
          checkSession();
          const response = await this.fetch(`transcribe?lang=${encodeURIComponent(dictation.lang)}`, {
            method: "POST",
            headers: { "Content-Type": "audio/wav", ...headers },
            body: recording,
            signal,
          });
          if (!response.ok) throw await failureOf(response, `Transcription failed: ${response.status}`);
          const { text } = (await response.json()) as { text?: string };
          return text ?? "";
        });
      }, owner);
    } catch (error) {
      console.error("Pending dictation replay error:", error);
    }
  }

  /** Whose entries may be sent with the token held now; somebody else may sign in while they are. */
  private session() {
    const token = this.client.getAccessToken();
    return {
      headers: this.client.authorization(this.client.getBaseUrl()),
      owner: this.holderOf(token) ?? null,
      checkSession: () => {
        if (this.client.getAccessToken() === token) return;
        throw Object.assign(new Error("The session has changed"), { status: 401 });
      },
    };
  }

  private async fetch(url: string, request: RequestInit): Promise<Response> {
    const response = await this.client.fetch(this.client.buildUrl(url), request);
    refuseWebPage(response.headers.get("content-type"));
    return response;
  }

  /** Nothing that waits is held up for ever, and what fails is tried again later. */
  private async insist<T>(send: (signal: AbortSignal) => Promise<T>): Promise<T> {
    try {
      return await withinTime(SENDING_PATIENCE, send);
    } catch (error) {
      const status = statusOf(error);
      // Without a session the next sign-in tries again.
      if (status !== 401) this.retryLater(status === undefined);
      throw error;
    }
  }
}

/** What an answered request has changed only the server can tell. */
async function renewSharing(read: (path: string) => Promise<unknown>, owner: string | null | undefined) {
  for (const path of Object.keys(getCache$.get()).filter((kept) => kept.split("?")[0] === SHARING)) {
    const state = await read(path);
    if (owner === signedInUser()) cacheGet(path, state);
  }
}

async function readRecording({ blobKey, uri }: PendingDictation): Promise<Blob | Uint8Array<ArrayBuffer>> {
  const recording = blobKey ? await getAudio(blobKey) : uri && (await readRecordedFile(uri));
  if (!recording) throw Object.assign(new Error("recording is gone"), { status: 410 });
  return recording;
}
