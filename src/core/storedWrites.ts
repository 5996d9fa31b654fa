import { announcer } from "#/platform/announcer";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import type { Refusals } from "./answers";
import { noteLost } from "./refusedWrites";
import { subjectOf } from "./writeSubject";

interface Change {
  /** The record as the user saw it: only what the body changes of it counts, others may write in it meanwhile. */
  before?: unknown;
  body?: unknown;
}

export interface QueuedMutation extends Change {
  /** By which it is kept. That of a later write comes after it. */
  id?: string;
  method: "POST" | "PUT" | "DELETE";
  /** Relative to the API's base address. */
  url: string;
  /** Waiting changes of the same that this one goes out in place of, oldest first. */
  earlier?: readonly Change[];
  /** It was sent before and may have arrived, though no answer came. */
  mayBeDone?: boolean;
  /** When it was made, by the device's clock. Absent while that is "now". */
  madeAt?: number;
}

/** What an entry is, kept apart from its body so that looking through the queue stays cheap. */
export interface Ticket extends Pick<QueuedMutation, "method" | "url" | "mayBeDone" | "madeAt">, Refusals {
  subject?: string;
  /** The user who made the write; absent when nobody was signed in. */
  owner?: string;
  /** How often it failed though the server was there. */
  failures: number;
}

export type Waiting = [id: string, ticket: Ticket];

const TICKETS = "queue-ticket/";
const ticketKey = (id: string) => TICKETS + id;
const bodyKey = (id: string) => `queue-body/${id}`;
const beforeKey = (id: string) => `queue-before/${id}`;

const changes = announcer();
/** Hears of entries that come or go on this page, not of those in other tabs. */
export const onQueueChange = changes.subscribe;
export const announceQueueChange = changes.announce;

/** Resolves once the entry would survive a restart; rejects when it can't be kept. */
export async function store(id: string, entry: QueuedMutation, owner: string | undefined): Promise<void> {
  const { method, url, body, before } = entry;
  const subject = subjectOf(entry);
  const ticket = { method, url, subject, owner, madeAt: Date.now(), refusals: 0, failures: 0 };
  const [sealedTicket, sealedBody, sealedBefore] = await Promise.all([
    sealContent(ticket),
    sealContent(body),
    sealContent(before),
  ]);
  await storage.write([
    [bodyKey(id), sealedBody],
    [beforeKey(id), sealedBefore],
    [ticketKey(id), sealedTicket],
  ]);
}

/** There are entries, but the device can't open them just now: what they are about isn't known. */
class UnreadableQueueError extends Error {}

/** The user's entries and those made while nobody was signed in, oldest first. */
export async function waitingFor(owner: string | null): Promise<Waiting[]> {
  const tickets = await storage.entries(TICKETS);
  const opened = await Promise.all(
    tickets.map(async ([key, sealed]): Promise<Waiting[]> => {
      const id = key.slice(TICKETS.length);
      if (dropped.has(id)) return [];
      const text = await unseal(sealed).catch((error) => {
        throw new UnreadableQueueError(String(error));
      });
      if (text !== undefined) return [[id, JSON.parse(text)]];
      await noteLost();
      await drop([id]);
      return [];
    }),
  );
  return opened.flat().filter(([, ticket]) => ticket.owner === undefined || ticket.owner === owner);
}

/** What was sealed can't be opened any more, now or later. */
export class LostError extends Error {}

/** Rejects with a `LostError` where the entry isn't whole any more. */
export async function open(id: string, { method, url, mayBeDone, madeAt }: Ticket): Promise<QueuedMutation> {
  const [body, before] = await Promise.all([openContent(bodyKey(id)), openContent(beforeKey(id))]);
  return { id, madeAt, method, url, body, ...(before ? { before } : {}), ...(mayBeDone && { mayBeDone }) };
}

async function openContent(key: string): Promise<unknown> {
  const sealed = await storage.getItem(key);
  if (sealed === undefined) return undefined;
  const text = await unseal(sealed).catch((error) => {
    throw new UnreadableQueueError(String(error));
  });
  if (text === undefined) throw new LostError(`Lost: ${key}`);
  return JSON.parse(text);
}

const sealContent = async (content: unknown) =>
  content === undefined ? undefined : seal(JSON.stringify(content));

/** What isn't noted costs a further try at most. Never rejects. */
export async function note(id: string, ticket: Ticket): Promise<void> {
  try {
    await storage.write([[ticketKey(id), await sealContent(ticket)]]);
  } catch (error) {
    console.warn("Attempt not noted:", error);
  }
}

/** Entries that are done but that the storage hasn't removed yet. */
const dropped = new Set<string>();

/** They are never sent again, even if the storage fails to remove them now. */
export async function drop(ids: readonly string[]): Promise<void> {
  for (const id of ids) dropped.add(id);
  const all = [...dropped];
  try {
    await storage.write(
      all.flatMap((id) => [
        [ticketKey(id), undefined],
        [bodyKey(id), undefined],
        [beforeKey(id), undefined],
      ]),
    );
    for (const id of all) dropped.delete(id);
  } catch (error) {
    console.warn("Sent writes not removed:", error);
  }
  changes.announce();
}

export const isStored = async (id: string) =>
  !dropped.has(id) && (await storage.getItem(ticketKey(id))) !== undefined;

let newest: Promise<number> | undefined;

/** Ids sort by time, also after the device's clock was set back; the ending tells two tabs apart. */
export async function nextId(): Promise<string> {
  newest ??= newestStored().catch(() => 0);
  newest = newest.then((stamp) => Math.max(Date.now(), stamp + 1));
  const stamp = await newest;
  return `${stamp.toString(36).padStart(9, "0")}-${Math.random().toString(36).slice(2, 8)}`;
}

async function newestStored(): Promise<number> {
  const [key] = (await storage.entries(TICKETS)).at(-1) ?? [];
  return key ? Number.parseInt(key.slice(TICKETS.length), 36) : 0;
}
