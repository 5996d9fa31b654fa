import { announcer } from "#/platform/announcer";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import { noteLost } from "./refusedWrites";
import { serverTime } from "./serverClock";
import { subjectOf } from "./writeSubject";

type Change = Required<Pick<QueuedMutation, "before" | "body">>;

export interface QueuedMutation {
  method: "POST" | "PUT" | "DELETE";
  /** Relative to the API's base address. */
  url: string;
  body?: unknown;
  /** The record as the user saw it: only what the body changes of it counts, others may write in it meanwhile. */
  before?: unknown;
  /** Waiting changes of the same that this one goes out in place of, oldest first. */
  earlier?: readonly Change[];
  /** When it was first sent, by the server's clock where that is known: it may have arrived without an answer. */
  sentAt?: number;
  /** Ids of records that were there before it and look the same. */
  others?: readonly string[];
}

/** What an entry is, kept apart from its body so that looking through the queue stays cheap. */
export interface Ticket extends Pick<QueuedMutation, "method" | "url" | "sentAt" | "others"> {
  subject?: string;
  /** The user who made the write; absent when nobody was signed in. */
  owner?: string;
  refusals: number;
  /** How often it got no answer although the device had a connection. */
  cuts: number;
}

export type Waiting = [id: string, ticket: Ticket];

const TICKETS = "queue-ticket/";
const ticketKey = (id: string) => TICKETS + id;
const bodyKey = (id: string) => `queue-body/${id}`;
const beforeKey = (id: string) => `queue-before/${id}`;

/** Entries that the server accepted but that the storage has failed to remove so far. */
export const accepted = new Set<string>();

export const timeOfSending = () => serverTime() ?? Date.now();

const changes = announcer();
/** Hears of entries that come or go on this page, not of those in other tabs. */
export const onQueueChange = changes.subscribe;
export const announceQueueChange = changes.announce;

export async function store(id: string, entry: QueuedMutation, owner: string | undefined, cuts: number) {
  const { method, url, body, before, others } = entry;
  const sentAt = cuts > 0 ? timeOfSending() : undefined;
  const [ticket, sealedBody, sealedBefore] = await Promise.all([
    sealTicket({ method, url, sentAt, others, subject: subjectOf(entry), owner, refusals: 0, cuts }),
    sealContent(body),
    sealContent(before),
  ]);
  await storage.write([
    [bodyKey(id), sealedBody],
    [beforeKey(id), sealedBefore],
    [ticketKey(id), ticket],
  ]);
}

/** There are entries, but the device can't open them just now: what they are about isn't known. */
export class UnreadableQueueError extends Error {}

/** The user's entries and those made while nobody was signed in, oldest first. */
export async function waitingFor(owner: string | null): Promise<Waiting[]> {
  const tickets = await storage.entries(TICKETS);
  const opened = await Promise.all(
    tickets.map(async ([key, sealed]): Promise<Waiting[]> => {
      const id = key.slice(TICKETS.length);
      const text = await unseal(sealed).catch((error) => {
        throw new UnreadableQueueError(String(error));
      });
      if (text !== undefined) return [[id, JSON.parse(text)]];
      await noteLost();
      await remove([id]);
      return [];
    }),
  );
  return opened.flat().filter(([, ticket]) => ticket.owner === undefined || ticket.owner === owner);
}

/** What was sealed can't be opened any more, now or later. */
export class LostError extends Error {}

/** Rejects with a `LostError` where the entry isn't whole any more. */
export async function open(id: string, { method, url, sentAt, others }: Ticket): Promise<QueuedMutation> {
  const [body, before] = await Promise.all([openContent(bodyKey(id)), openContent(beforeKey(id))]);
  return { method, url, body, sentAt, others, ...(before ? { before } : {}) };
}

async function openContent(key: string): Promise<unknown> {
  const sealed = await storage.getItem(key);
  if (sealed === undefined) return undefined;
  const text = await unseal(sealed);
  if (text === undefined) throw new LostError(`Lost: ${key}`);
  return JSON.parse(text);
}

const sealContent = async (content: unknown) =>
  content === undefined ? undefined : seal(JSON.stringify(content));

const sealTicket = (ticket: Ticket) => seal(JSON.stringify(ticket));

export const note = async (id: string, ticket: Ticket) =>
  storage.write([[ticketKey(id), await sealTicket(ticket)]]);

export async function remove(ids: readonly string[]) {
  await storage.write(
    ids.flatMap((id) => [
      [ticketKey(id), undefined],
      [bodyKey(id), undefined],
      [beforeKey(id), undefined],
    ]),
  );
  for (const id of ids) accepted.delete(id);
  changes.announce();
}

export const isStored = async (id: string) => (await storage.getItem(ticketKey(id))) !== undefined;

/** What the entry changes of the record as the user saw it; nothing if it replaces the whole. */
export async function openChange(id: string): Promise<Change[]> {
  const [body, before] = await Promise.all([openContent(bodyKey(id)), openContent(beforeKey(id))]);
  return body && before ? [{ before, body }] : [];
}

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
