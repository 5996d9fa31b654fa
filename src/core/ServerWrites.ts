import type { FhirResource } from "fhir/r4";
import { afterAnswer, failureOf, isRefusal, wasAnswered } from "./answers";
import type { Client } from "./Client";
import { currentBody } from "./currentBody";
import type { RequestOptions } from "./FhirClient";
import { showInKeptAnswers } from "./keptAnswers";
import { isOnline } from "./network";
import { enqueue, type QueuedMutation, queuedBefore, sendInPlaceOf } from "./offlineQueue";
import { needsConnection } from "./onlineOnlyWrites";
import { pathTo } from "./pathTo";
import { ServerReads } from "./ServerReads";
import { signedInUser } from "./stores";
import { WaitingWrites } from "./WaitingWrites";
import { subjectOf } from "./writeSubject";

export interface WriteOptions {
  /** The record as the user saw it, where others may have written in it since: only the user's changes are sent. */
  before?: object;
  /** What is sent where the write has to wait, if not the body itself: "now" is another time by then. */
  laterBody?: unknown;
  /** Waits also when the server fails: for a write that nobody is there to repeat. */
  keepsTrying?: boolean;
  /** Waits also when the sending broke off while the device believed to be online: for photographs. */
  outlastsCuts?: boolean;
}

/** Writes to the server; without a connection they wait on the device and count as accepted. */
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

  /** Sends JSON; without a connection the write waits and its own body is the answer. */
  async mutate<T = unknown>(
    url: string,
    method: QueuedMutation["method"],
    body?: unknown,
    { before, laterBody = body, keepsTrying = false, outlastsCuts = false }: WriteOptions = {},
  ): Promise<T> {
    const owner = signedInUser();
    const canWait = !needsConnection(method, url);
    const keep = (cuts?: number) => this.keep({ method, url, body: laterBody, before }, owner, cuts);
    if (!isOnline()) {
      if (!canWait) throw new Error(`Offline: ${method} ${url} needs a connection`);
      await keep();
      return body as T;
    }
    try {
      if (!(await this.ensureAuthenticated())) throw new Error("Utilisateur non authentifié");
      return await this.inOrder({ method, url, body, before }, (entry) => this.sendJson<T>(entry, owner));
    } catch (error) {
      const isCut = outlastsCuts && !wasAnswered(error);
      if (canWait && (canGoLater(error) || isCut || (keepsTrying && !isRefusal(error)))) {
        await keep(cutsOf(error));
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

  /** Lets earlier writes about the same go first, so that they can't undo this one later. */
  private async inOrder<T>(entry: QueuedMutation, send: (entry: QueuedMutation) => Promise<T>): Promise<T> {
    const earlier = await queuedBefore(entry).catch(() => []);
    if (earlier.length === 0) return send(entry);
    await this.waiting.sendWrites(subjectOf(entry));
    return sendInPlaceOf(earlier, entry, send);
  }

  /** An address that can't be asked would never leave the queue. */
  private async keep(entry: QueuedMutation, owner: string | undefined, cuts?: number): Promise<void> {
    this.client.buildUrl(entry.url);
    await enqueue(entry, owner, cuts);
    // No network change will tell that it can be sent, or the change came while it was being stored.
    if (isOnline()) this.waiting.retryLater();
    if (entry.method === "PUT" && owner === signedInUser()) showInKeptAnswers(entry.body);
  }

  private async sendOrKeep<T>(entry: QueuedMutation, send: () => Promise<T>, kept: T): Promise<T> {
    const owner = signedInUser();
    let cuts = 0;
    if (isOnline()) {
      try {
        return await this.inOrder(entry, () => {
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
    const response = await this.client.fetch(address, {
      method,
      headers: { "Content-Type": "application/json", ...this.client.authorization(address) },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    if (response.ok) return afterAnswer(response.json() as Promise<T>);
    throw await failureOf(response, `Mutation error: ${response.statusText}`);
  }
}

/** The write's user has signed out before it was its turn, and somebody else may be in. */
class OtherUserError extends Error {}

function refuseOtherUser(owner: string | undefined) {
  if (signedInUser() !== owner) throw new OtherUserError("The session has changed");
}

/** Whether the write only missed its user or the connection. */
const canGoLater = (error: unknown) =>
  error instanceof OtherUserError || (!isOnline() && !wasAnswered(error));

/** Only what was sent can have arrived all the same. */
const cutsOf = (error: unknown) => (error instanceof OtherUserError ? 0 : 1);
