import type { Bundle, FhirResource, Reference } from "fhir/r4";
import { parseReference } from "#/fhir/references";
import { LONGEST_SILENCE } from "#/platform/withinTime";
import { isOutage, statusOf, wasAnswered } from "./answers";
import type { Client } from "./Client";
import { foundIn, type RequestOptions, type SearchParams, type SearchResult } from "./FhirClient";
import { readWithWrites, waitingChanges } from "./keptAnswers";
import { isOnline } from "./network";
import { pathTo } from "./pathTo";
import { announceContact, contact$ } from "./serverNews";
import { cacheGet, expireSession, general$, getCache$, readCachedGet } from "./stores";

/** So long a silent server may keep the screen from showing what was read before. */
const SILENCE = 4_000;

export interface ReadOptions extends RequestOptions {
  /** Called when the server's answer comes after a kept one, or none, has been given in its place. */
  onLateAnswer?: (answer: unknown) => void;
}

/** Reads from the server, and from what the device has kept where the server can't be reached. */
export class ServerReads {
  private readonly inflightReads = new Map<string, Promise<FhirResource>>();

  /** Of the reads that pages have asked for so far. */
  protected readCount = 0;

  constructor(protected readonly client: Client) {}

  async ensureAuthenticated(): Promise<boolean> {
    const { token, expiresAt } = general$.authState.get() ?? {};
    if (!token) return false;
    return !isOnline() || !expiresAt || Date.parse(expiresAt) > Date.now();
  }

  /** It ran out while the application was open, whose pages would stay without a way to sign in. */
  protected endExpiredSession() {
    if (!general$.authState.token.get()) return;
    general$.error.set("Session expired");
    expireSession();
  }

  get<T = unknown>(path: string, options: ReadOptions = {}): Promise<T> {
    return withWaiting(path, options, (watched) => this.read<T>(path, watched));
  }

  private async read<T>(path: string, options: ReadOptions): Promise<T> {
    if (!(await this.ensureAuthenticated())) {
      this.endExpiredSession();
      return keptFor<T>(path, new Error("Utilisateur non authentifié"));
    }
    const readKept = () => (readCachedGet(path) ?? readListed(path)) as T | undefined;
    if (!isOnline()) {
      const kept = readKept();
      if (kept === undefined) throw new Error(`Offline: ${path} not cached`);
      return kept;
    }
    const answer = this.ask<T>(path, options);
    return unlessSilent(answer, readKept, options.onLateAnswer);
  }

  private async ask<T>(path: string, { onLateAnswer: _, ...options }: ReadOptions): Promise<T> {
    this.readCount++;
    try {
      return await this.askAndKeep<T>(path, options, (error) => statusOf(error) === undefined);
    } catch (error) {
      return keptFor<T>(path, this.reported("GET error:", error));
    }
  }

  /** Where the server can't tell, its last answer stands in for the new one. */
  private async askAndKeep<T>(
    path: string,
    options: RequestOptions,
    cannotTell: (error: unknown) => boolean,
  ): Promise<T> {
    const token = general$.authState.token.get();
    const isSameSession = () => general$.authState.token.get() === token;
    try {
      const known = readCachedGet(path);
      const answer = await readWithWrites(path, () => this.client.get<T>(path, { ...options, known }));
      announceContact();
      if (isSameSession() && answer !== known) cacheGet(path, answer);
      return answer;
    } catch (error) {
      contact$.isLost.set(!wasAnswered(error));
      if (!isSameSession()) throw error;
      if (isWithdrawn(error)) getCache$[path].delete();
      const kept = cannotTell(error) ? readCachedGet(path) : undefined;
      if (kept === undefined) throw error;
      return kept as T;
    }
  }

  readResource<T extends FhirResource = FhirResource>(
    type: T["resourceType"],
    id: string,
    options: Pick<ReadOptions, "onLateAnswer"> = {},
  ): Promise<T> {
    const path = pathTo`${type}/${id}`;
    return withWaiting(path, options, (watched) => this.readOnce<T>(path, watched));
  }

  private async readOnce<T extends FhirResource>(key: string, { onLateAnswer }: ReadOptions): Promise<T> {
    const readKept = () => readCachedGet(key) as T | undefined;
    if (!isOnline()) {
      const kept = readKept();
      if (!kept) throw new Error(`Offline: ${key} not in cache`);
      return kept;
    }
    const running = this.inflightReads.get(key);
    if (running) return unlessSilent(running as Promise<T>, readKept, onLateAnswer);

    const reading = this.askAndKeep<T>(key, {}, isOutage)
      .catch((error) => {
        if (!isMissing(error)) this.client.emit("error", error);
        throw error;
      })
      .finally(() => {
        // Another session may be reading the same by now.
        if (this.inflightReads.get(key) === reading) this.inflightReads.delete(key);
      });
    this.inflightReads.set(key, reading);
    return unlessSilent(reading, readKept, onLateAnswer);
  }

  async readReference<T extends FhirResource = FhirResource>(reference: Reference): Promise<T | undefined> {
    const [type, id] = parseReference(reference);
    if (!type || !id) return undefined;
    try {
      return await this.readResource<T>(type as T["resourceType"], id);
    } catch (error) {
      if (isMissing(error)) return undefined;
      throw error;
    }
  }

  async searchResources<T extends FhirResource = FhirResource>(
    type: T["resourceType"],
    params?: SearchParams,
    options?: RequestOptions,
  ): Promise<SearchResult<T>> {
    return foundIn(await this.get<Bundle<T>>(type + this.client.buildSearchParams(params), options));
  }

  executeBatch(bundle: Bundle): Promise<Bundle> {
    return this.announced(unlessSilent(this.client.executeBatch(bundle)));
  }

  /** Their answers are for the session that asked. */
  protected leaveRunningReads() {
    this.inflightReads.clear();
  }

  protected reported(label: string, error: unknown): unknown {
    console.error(label, error);
    this.client.emit("error", error);
    return error;
  }

  protected async announced<T>(answer: Promise<T>): Promise<T> {
    try {
      return await answer;
    } catch (error) {
      this.client.emit("error", error);
      throw error;
    }
  }
}

/** It holds whole records too, singly and in lists. */
const DASHBOARD = "patient/dashboard";

/** Where records are read alone that lists hold just as whole. */
const LISTED: Partial<Record<string, FhirResource["resourceType"]>> = {
  "patient/appointments": "Appointment",
  "patient/coverages": "Coverage",
  "patient/tests": "ServiceRequest",
  "patient/medication-requests": "MedicationRequest",
  "patient/vision-prescriptions": "VisionPrescription",
};

/** A record that was never opened, as the page before has it: nobody waits a minute for what they have just seen. */
function readListed(path: string): unknown {
  const end = path.lastIndexOf("/");
  const type = LISTED[path.slice(0, end)];
  if (!type) return undefined;
  const id = decodeURIComponent(path.slice(end + 1));
  const lists = [...Object.keys(LISTED).map(readCachedGet), ...Object.values(readCachedGet(DASHBOARD) ?? {})];
  return (lists.flat() as (FhirResource | undefined)[]).find(
    (record) => record?.resourceType === type && record.id === id,
  );
}

/** What the user has written shows in every answer, also while the server doesn't have it yet. */
async function withWaiting<T>(
  path: string,
  { onLateAnswer, ...options }: ReadOptions,
  read: (options: ReadOptions) => Promise<T>,
): Promise<T> {
  const answer = await read({
    ...options,
    ...(onLateAnswer && { onLateAnswer: async (late) => onLateAnswer((await waitingChanges())(path, late)) }),
  });
  return (await waitingChanges())(path, answer) as T;
}

/** The pages of a session that has run out stay as they are, and so do the choices just made in them. */
function keptFor<T>(path: string, error: unknown): T {
  const kept = general$.hasExpired.get() ? readCachedGet(path) : undefined;
  if (kept === undefined) throw error;
  return kept as T;
}

/** What the user may no longer read isn't kept for times without a connection either. */
const isWithdrawn = (error: unknown) => statusOf(error) === 403 || isMissing(error);

const isMissing = (error: unknown) => [404, 410].includes(statusOf(error) ?? 0);

/** The answer, or the kept one when the server says nothing for a while; without one it then fails. */
function unlessSilent<T>(
  answer: Promise<T>,
  readKept: () => T | undefined = () => undefined,
  onLateAnswer?: (answer: T) => void,
): Promise<T> {
  const token = general$.authState.token.get();
  return new Promise((resolve, reject) => {
    let isLate = false;
    const giveUp = () => {
      isLate = true;
      contact$.isLost.set(true);
      // The user may have written something since, or somebody else signed in.
      const kept = general$.authState.token.get() === token ? readKept() : undefined;
      if (kept === undefined) reject(new Error("The server stays silent"));
      else resolve(kept);
    };
    const patience = setTimeout(giveUp, readKept() === undefined ? LONGEST_SILENCE : SILENCE);
    answer.then(
      (value) => {
        clearTimeout(patience);
        if (isLate && general$.authState.token.get() === token) onLateAnswer?.(value);
        resolve(value);
      },
      (error) => {
        clearTimeout(patience);
        reject(error);
      },
    );
  });
}
