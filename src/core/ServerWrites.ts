import type { FhirResource } from "fhir/r4";
import { takeTurns } from "#/platform/turns";
import { patienceFor, withinTime } from "#/platform/withinTime";
import { afterAnswer, failureOf, isRefusal, statusOf, UnansweredError, wasAnswered } from "./answers";
import { knownBefore, noteAnswer } from "./arrivedAdditions";
import type { Client } from "./Client";
import { currentBody } from "./currentBody";
import type { RequestOptions } from "./FhirClient";
import { keepWrite } from "./keptAnswers";
import { isOnline } from "./network";
import { enqueue, queuedBefore, sendInPlaceOf } from "./offlineQueue";
import { needsConnection } from "./onlineOnlyWrites";
import { pathTo } from "./pathTo";
import { ServerReads } from "./ServerReads";
import { announceNews, contact$ } from "./serverNews";
import { type QueuedMutation, UnreadableQueueError } from "./storedWrites";
import { general$, signedInUser } from "./stores";
import { WaitingWrites } from "./WaitingWrites";
import { isWaiting, waitingAnswer } from "./waitingAnswer";
import { subjectOf } from "./writeSubject";
import { keepUnderWay, type WriteUnderWay } from "./writeUnderWay";

export interface WriteOptions {
  /** The record as the user saw it, where others may have written in it since: only the user's changes are sent. */
  before?: object;
  /** What is sent where the write has to wait, if not the body itself: "now" is another time by then. */
  laterBody?: unknown;
  /** Waits also when the server fails: for a write that nobody is there to repeat. */
  keepsTrying?: boolean;
}

/** So long a write may go unanswered before the user is told that it waits. */
const PATIENCE = 8_000;

/** Writes to the server; what goes unanswered waits on the device and counts as accepted. */
export class ServerWrites extends ServerReads {
  protected readonly waiting: WaitingWrites;
  /** Who the client's token belongs to; the stored profile can be gone while the token is still held. */
  protected tokenHolder: { token: string; userId?: string } | undefined;

  constructor(client: Client) {
    super(client);
    this.waiting = new WaitingWrites(client, (token) =>
      token && this.tokenHolder?.token === token ? this.tokenHolder.userId : undefined,
    );
  }

  /**
   * Sends JSON. A write that the server doesn't have yet is its own answer, which `isWaiting` recognises: without a
   * connection, after some seconds without an answer, and when the session has ended. A refusal rejects.
   */
  async mutate<T = unknown>(
    url: string,
    method: QueuedMutation["method"],
    body?: unknown,
    { before, laterBody = body, keepsTrying = false }: WriteOptions = {},
  ): Promise<T> {
    const owner = signedInUser();
    const entry = { method, url, body, before, others: knownBefore({ method, url, body }) };
    const later = { ...entry, body: laterBody };
    const canWait = !needsConnection(method, url);
    if (!isOnline()) {
      if (!canWait) throw new Error(`Offline: ${method} ${url} needs a connection`);
      await this.keep(later, owner);
      return waitingAnswer(body) as T;
    }
    if (canWait && general$.hasExpired.get()) {
      await this.keep(later, owner);
      return waitingAnswer(body) as T;
    }
    try {
      if (!general$.authState.token.get()) throw new Error("Utilisateur non authentifié");
      if (!canWait) return await this.sendInSession<T>(entry, owner);
      this.client.buildUrl(url);
      const readsBefore = this.readCount;
      const answer = await this.sendKept<T>(entry, owner, await keepUnderWay(later, owner), keepsTrying);
      // A page that was opened meanwhile may show what was before.
      if (!isWaiting(answer) && this.readCount !== readsBefore) announceNews();
      return answer;
    } catch (error) {
      throw this.reported("Mutation error:", error);
    }
  }

  /** Answers with the server, or as soon as the write counts as waiting. */
  private async sendKept<T>(
    entry: QueuedMutation,
    owner: string | undefined,
    underWay: WriteUnderWay,
    keepsTrying: boolean,
  ): Promise<T> {
    const send = () => this.sendInSession<T>(entry, owner);
    const subject = subjectOf(entry);
    const sending = subject === undefined ? send() : takeTurns(`write/${subject}`, send);

    if (underWay.isKept && (await isSilent(sending))) {
      underWay.show();
      sending.then(underWay.drop, (error) =>
        isRefusal(error) ? underWay.refuse(error) : this.leave(underWay, error),
      );
    } else {
      try {
        const answer = await sending;
        await underWay.drop();
        return answer;
      } catch (error) {
        const canWait = !wasAnswered(error) || (keepsTrying && !isRefusal(error));
        if (!canWait || !underWay.isKept) {
          await underWay.drop();
          throw error;
        }
        this.leave(underWay, error);
      }
    }
    return waitingAnswer(entry.body) as T;
  }

  private leave(underWay: WriteUnderWay, error: unknown) {
    underWay.leave();
    // No network change will tell that it can be sent.
    if (isOnline()) this.waiting.retryLater(!wasAnswered(error));
  }

  private async sendInSession<T>(entry: QueuedMutation, owner: string | undefined): Promise<T> {
    if (!(await this.ensureAuthenticated())) {
      this.endExpiredSession();
      throw new Error("Utilisateur non authentifié");
    }
    try {
      const answer = await this.inOrder(entry, owner, (latest) => this.sendJson<T>(latest, owner));
      await noteAnswer(entry, answer);
      return answer;
    } catch (error) {
      if (statusOf(error) === 401 && (await this.hasSessionEnded())) throw new Error("Unauthorized");
      throw error;
    }
  }

  /** The 401 of a write can also mean a wrong PIN or code. That of a read ends the session. */
  private async hasSessionEnded(): Promise<boolean> {
    try {
      await this.client.get("auth/me");
      return false;
    } catch (error) {
      if (statusOf(error) !== 401) return false;
      this.client.emit("error", error);
      return true;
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

  /** Lets earlier writes about the same go first, so that they can't undo this one later. */
  private async inOrder<T>(
    entry: QueuedMutation,
    owner: string | undefined,
    send: (entry: QueuedMutation) => Promise<T>,
  ): Promise<T> {
    const sendAndKeep = async (latest: QueuedMutation) => {
      const answer = await send(latest);
      keepWrite(latest, answer, owner);
      return answer;
    };
    const earlier = await queuedBefore(entry).catch((error) => {
      // Sent past what waits, it would be undone by it later. A storage that fails as a whole holds nothing.
      if (error instanceof UnreadableQueueError) throw error;
      return [];
    });
    if (earlier.length === 0) return sendAndKeep(entry);
    await this.waiting.sendWrites(subjectOf(entry));
    return sendInPlaceOf(earlier, entry, sendAndKeep);
  }

  /** An address that can't be asked would never leave the queue. */
  private async keep(entry: QueuedMutation, owner: string | undefined, cuts?: number): Promise<void> {
    this.client.buildUrl(entry.url);
    await enqueue(entry, owner, cuts);
    // No network change will tell that it can be sent, or the change came while it was being stored.
    if (isOnline()) this.waiting.retryLater();
  }

  private async sendOrKeep<T>(entry: QueuedMutation, send: () => Promise<T>, kept: T): Promise<T> {
    const owner = signedInUser();
    let cuts = 0;
    if (isOnline()) {
      try {
        return await this.inOrder(entry, owner, () => {
          refuseOtherUser(owner);
          return send();
        });
      } catch (error) {
        if (!canGoLater(error)) {
          this.client.emit("error", error);
          throw error;
        }
        cuts = cutsOf(error);
      }
    }
    await this.keep(entry, owner, cuts);
    return kept;
  }

  private async sendJson<T>(entry: QueuedMutation, owner: string | undefined): Promise<T> {
    const { method, url } = entry;
    refuseOtherUser(owner);
    const body = await currentBody(entry, (path) => this.client.get(path));
    refuseOtherUser(owner);
    const address = this.client.buildUrl(url);
    const text = body === undefined ? undefined : JSON.stringify(body);
    const answer = withinTime(patienceFor(text), async (signal) => {
      const response = await this.client.fetch(address, {
        method,
        headers: { "Content-Type": "application/json", ...this.client.authorization(address) },
        signal,
        ...(text !== undefined && { body: text }),
      });
      contact$.isLost.set(false);
      if (response.status === 204) return undefined as T;
      if (response.ok) return afterAnswer(response.json() as Promise<T>);
      throw await failureOf(response, `Mutation error: ${response.statusText}`);
    });
    return answer.catch((error) => {
      throw wasAnswered(error) ? error : new UnansweredError(String(error));
    });
  }
}

/** The write's user has signed out before it was its turn, and somebody else may be in. */
class OtherUserError extends Error {}

function refuseOtherUser(owner: string | undefined) {
  if (signedInUser() !== owner) throw new OtherUserError("The session has changed");
}

/** Whether the write only missed its user, its turn or the connection. */
const canGoLater = (error: unknown) =>
  error instanceof OtherUserError ||
  error instanceof UnreadableQueueError ||
  (!isOnline() && !wasAnswered(error));

/** Whether the server says nothing for so long that the user should be told. */
function isSilent(answer: Promise<unknown>): Promise<boolean> {
  return new Promise((resolve) => {
    const patience = setTimeout(() => resolve(true), PATIENCE);
    const end = () => {
      clearTimeout(patience);
      resolve(false);
    };
    answer.then(end, end);
  });
}

/** Only what was sent can have arrived all the same. */
const cutsOf = (error: unknown) =>
  error instanceof OtherUserError || error instanceof UnreadableQueueError ? 0 : 1;
