import type { FhirResource } from "fhir/r4";
import type { Client } from "./Client";
import { named } from "./lostAnswers";
import { isOnline } from "./network";
import { needsConnection } from "./onlineOnlyWrites";
import { pathTo } from "./pathTo";
import { ServerReads } from "./ServerReads";
import { announceNews } from "./serverNews";
import type { QueuedMutation } from "./storedWrites";
import { general$, signedInUser } from "./stores";
import { WriteSender } from "./WriteSender";
import { waitingAnswer } from "./waitingAnswer";
import { NotKeptError, submit, WAITS } from "./writeCallers";

export interface WriteOptions {
  /** The record as the user saw it, where others may have written in it since: only the user's changes are sent. */
  before?: object;
  /** Waits also when the server fails: for a write that nobody is there to repeat. */
  keepsTrying?: boolean;
}

/** Writes to the server; what goes unanswered waits on the device and counts as accepted. */
export class ServerWrites extends ServerReads {
  protected readonly sender: WriteSender;
  /** Who the client's token belongs to; the stored profile can be gone while the token is still held. */
  protected tokenHolder: { token: string; userId?: string } | undefined;

  constructor(client: Client) {
    super(client);
    this.sender = new WriteSender(client, () => {
      const { token, userId = signedInUser() } = this.tokenHolder ?? {};
      const isOpen = token !== undefined && token === client.getAccessToken() && !general$.hasExpired.get();
      return isOpen ? userId : undefined;
    });
  }

  /**
   * Sends JSON. A write that the server doesn't have yet is its own answer, which `isWaiting` recognises: without a
   * connection, after some seconds without an answer, and when the session has ended. A refusal rejects.
   */
  async mutate<T = unknown>(
    url: string,
    method: QueuedMutation["method"],
    body?: unknown,
    { before, ...options }: WriteOptions = {},
  ): Promise<T> {
    const mustBeAnswered = needsConnection(method, url);
    if (mustBeAnswered && !isOnline()) throw new Error(`Offline: ${method} ${url} needs a connection`);
    try {
      if (isOnline() && !(await this.ensureAuthenticated())) {
        this.endExpiredSession();
        if (mustBeAnswered || !general$.hasExpired.get()) throw new Error("Utilisateur non authentifié");
      }
      const write = { method, url, body, before };
      return (await (mustBeAnswered ? this.sender.sendAtOnce(write) : this.write(write, options))) as T;
    } catch (error) {
      throw this.reported("Mutation error:", error);
    }
  }

  createResource<T extends FhirResource>(resource: T): Promise<T> {
    return this.announced(
      this.write({ method: "POST", url: resource.resourceType, body: resource }),
    ) as Promise<T>;
  }

  updateResource<T extends FhirResource>(resource: T): Promise<T> {
    const url = pathTo`${resource.resourceType}/${resource.id ?? ""}`;
    return this.announced(this.write({ method: "PUT", url, body: resource })) as Promise<T>;
  }

  deleteResource(type: string, id: string): Promise<unknown> {
    return this.announced(this.write({ method: "DELETE", url: pathTo`${type}/${id}` }));
  }

  /** Keeps the write and has it sent. */
  private async write(
    made: QueuedMutation,
    { keepsTrying = false }: Omit<WriteOptions, "before"> = {},
  ): Promise<unknown> {
    // An address that can't be asked would never leave the queue.
    this.client.buildUrl(made.url);
    const write = named(made);
    const readsBefore = this.readCount;
    let answer: unknown;
    try {
      answer = await submit(write, keepsTrying, () => this.sender.sendMade(write)).catch((error) => {
        if (error instanceof NotKeptError && isOnline()) return this.sender.sendAtOnce(write);
        throw error;
      });
      return answer === WAITS ? waitingAnswer(made.body) : answer;
    } finally {
      // A page that was opened meanwhile shows what was thought to come of it.
      if (answer !== WAITS && this.readCount !== readsBefore) announceNews();
    }
  }
}
