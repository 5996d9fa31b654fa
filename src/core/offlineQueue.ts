import { announcer } from "#/platform/announcer";
import { exclusive } from "#/platform/exclusive";
import { heldNames, hold } from "#/platform/held";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import { SENDING_PATIENCE, withinTime } from "#/platform/withinTime";
import { codeOf, isRefusal, MAX_REFUSALS, statusOf } from "./answers";
import { isOnline } from "./network";
import { noteRefusal } from "./refusedWrites";
import { signedInUser } from "./stores";
import { subjectOf } from "./writeSubject";

export interface QueuedMutation {
  method: "POST" | "PUT" | "DELETE";
  /** Relative to the API's base address. */
  url: string;
  body?: unknown;
  /** The record as the user saw it: only what the body changes of it counts, others may write in it meanwhile. */
  before?: unknown;
  /** It went unanswered before, and may have arrived all the same. */
  mayBeDone?: boolean;
}

/** What an entry is, kept apart from its body so that looking through the queue stays cheap. */
interface Ticket {
  method: QueuedMutation["method"];
  url: string;
  subject?: string;
  /** The user who made the write; absent when nobody was signed in. */
  owner?: string;
  refusals: number;
  /** How often it got no answer although the device had a connection. */
  cuts: number;
}

type Waiting = [id: string, ticket: Ticket];
type Sender = (entry: QueuedMutation) => Promise<unknown>;

/** After so many cuts the fault is taken to lie with the entry: the others no longer wait for it. */
const MAX_CUTS = 3;
const TIMED_OUT = 408;

const TICKETS = "queue-ticket/";
const ticketKey = (id: string) => TICKETS + id;
const bodyKey = (id: string) => `queue-body/${id}`;
const beforeKey = (id: string) => `queue-before/${id}`;

const replay = announcer();
/** Tells when waiting writes have reached the server: what was read before may be outdated. */
export const onReplayed = replay.subscribe;

let newest: Promise<number> | undefined;
/** Entries that the server accepted but that the storage has failed to remove so far. */
const accepted = new Set<string>();

const changes = announcer();
/** Hears of entries that come or go on this page, not of those in other tabs. */
export const onQueueChange = changes.subscribe;

/** Resolves once the entry would survive a restart; rejects when it can't be kept. */
export async function enqueue(
  entry: QueuedMutation,
  owner: string | undefined = signedInUser(),
  cuts = 0,
): Promise<void> {
  await store(await nextId(), entry, owner, cuts);
  changes.announce();
}

async function store(id: string, entry: QueuedMutation, owner: string | undefined, cuts: number) {
  const { method, url, body, before } = entry;
  const [ticket, sealedBody, sealedBefore] = await Promise.all([
    sealTicket({ method, url, subject: subjectOf(entry), owner, refusals: 0, cuts }),
    sealContent(body),
    sealContent(before),
  ]);
  await storage.write([
    [bodyKey(id), sealedBody],
    [beforeKey(id), sealedBefore],
    [ticketKey(id), ticket],
  ]);
}

const nameOf = (id: string) => `write/${id}`;

/** Those that this page is sending and that don't count as waiting yet. */
const unshown = new Set<string>();

/** A write that is being sent. It is in the queue already, where it stays if this page ends before the answer. */
export interface WriteUnderWay {
  /** False where the storage wouldn't take it. */
  isKept: boolean;
  /** Lets it be seen among the waiting ones. */
  show: () => void;
  /** It was answered and leaves the queue. */
  drop: () => Promise<void>;
  /** It went unanswered: from now on the queue sends it. */
  leave: () => void;
  /** It was refused after it had counted as waiting. */
  refuse: (error: unknown) => Promise<void>;
}

export async function keepUnderWay(entry: QueuedMutation, owner: string | undefined): Promise<WriteUnderWay> {
  const id = await nextId();
  const letGo = await hold(nameOf(id));
  unshown.add(id);
  const isKept = await store(id, entry, owner, 1).then(
    () => true,
    (error) => {
      console.warn("Write not kept while it is sent:", error);
      return false;
    },
  );
  const show = () => {
    if (unshown.delete(id)) changes.announce();
  };
  const drop = async () => {
    const wasShown = !unshown.has(id);
    if (isKept) {
      accepted.add(id);
      await remove([id]).catch((error) => console.warn("Sent write not dropped:", error));
    }
    unshown.delete(id);
    letGo();
    if (wasShown) replay.announce();
  };
  return {
    isKept,
    show,
    drop,
    leave() {
      show();
      letGo();
    },
    async refuse(error) {
      await noteRefusal(id, { ...described(entry), owner, code: codeOf(error), mayBeDone: false });
      await drop();
    },
  };
}

/**
 * Sends the user's waiting writes in the order in which they were made, or those about one subject alone. One
 * replay runs at a time on this device, and an accepted entry is gone from the storage before the next one is
 * sent.
 */
export function replayQueue(
  sender: Sender,
  owner: string | null = signedInUser() ?? null,
  subject?: string,
): Promise<{ succeeded: number; discarded: number }> {
  return exclusive("offline-queue", async () => {
    const counts = { succeeded: 0, discarded: 0 };
    // A later state of a resource must not be overwritten by an earlier one that is tried again.
    const held = new Set<string>();
    const done = new Set<string>();
    const waiting = await waitingFor(owner);
    const wanted =
      subject === undefined ? waiting : waiting.filter(([, ticket]) => ticket.subject === subject);
    const underWay = await heldNames();

    for (const [id, ticket] of troubledLast(wanted)) {
      // The connection can go while another tab's replay is waited for.
      if (!isOnline()) break;
      if (done.has(id) || (ticket.subject !== undefined && held.has(ticket.subject))) continue;
      if (underWay.has(nameOf(id))) {
        if (ticket.subject !== undefined) held.add(ticket.subject);
        continue;
      }
      // It was under way when the queue was read, and has arrived since.
      if ((await storage.getItem(ticketKey(id))) === undefined) continue;
      const older = olderAbout(id, ticket, waiting).filter((other) => !done.has(other));
      const outcome = accepted.has(id) ? "accepted" : await sendEntry(id, ticket, older, sender);
      if (outcome === "accepted") {
        accepted.add(id);
        for (const each of [id, ...older]) done.add(each);
        await remove([id, ...older]);
        counts.succeeded++;
      } else if (outcome === "discarded") {
        done.add(id);
        await remove([id]);
        counts.discarded++;
      } else if (outcome === "stop") {
        break;
      } else if (ticket.subject !== undefined) {
        held.add(ticket.subject);
      }
    }
    if (counts.succeeded > 0) replay.announce();
    return counts;
  });
}

/** What becomes of the entry, and whether those behind it are worth trying. */
async function sendEntry(
  id: string,
  ticket: Ticket,
  older: readonly string[],
  sender: Sender,
): Promise<"accepted" | "discarded" | "waits" | "stop"> {
  const entry = await open(id, ticket);
  if (!entry) return "discarded";
  try {
    await sender({ ...(await withOlderChanges(entry, older)), ...(ticket.cuts > 0 && { mayBeDone: true }) });
    return "accepted";
  } catch (error) {
    const status = statusOf(error);
    if (isRefusal(error)) {
      const refusals = ticket.refusals + 1;
      const code = codeOf(error);
      // A reason given in the server's own words is its last one.
      if (code === undefined && refusals < MAX_REFUSALS) {
        await note(id, { ...ticket, refusals });
        return "waits";
      }
      await noteRefusal(id, { ...described(entry), owner: ticket.owner, code, mayBeDone: ticket.cuts > 0 });
      return "discarded";
    }
    if (status !== undefined && status >= 500) return "waits";
    // No session, too many requests or no connection: the others would meet the same.
    if ((status !== undefined && status !== TIMED_OUT) || !isOnline()) return "stop";
    const cuts = ticket.cuts + 1;
    await note(id, { ...ticket, cuts });
    return cuts === MAX_CUTS ? "waits" : "stop";
  }
}

const described = ({ method, url, body }: QueuedMutation) => {
  const { start } = (body ?? {}) as { start?: unknown };
  return { method, url, ...(typeof start === "string" && { start }) };
};

const isTroubled = ({ cuts }: Ticket) => cuts >= MAX_CUTS;

/** Those that never got an answer take turns at the end. */
const troubledLast = (waiting: readonly Waiting[]): Waiting[] => [
  ...waiting.filter(([, ticket]) => !isTroubled(ticket)),
  ...waiting.filter(([, ticket]) => isTroubled(ticket)).sort(([, one], [, other]) => one.cuts - other.cuts),
];

const olderAbout = (id: string, { subject }: Ticket, waiting: readonly Waiting[]): string[] =>
  waiting
    .filter(([other, ticket]) => subject !== undefined && ticket.subject === subject && other < id)
    .map(([other]) => other);

/** The user's waiting writes about the same as this one. */
export async function queuedBefore(
  entry: QueuedMutation,
  owner: string | undefined = signedInUser(),
): Promise<string[]> {
  const subject = subjectOf(entry);
  if (subject === undefined) return [];
  const waiting = await waitingFor(owner ?? null);
  const underWay = await heldNames();
  return waiting
    .filter(([id, ticket]) => ticket.subject === subject && !underWay.has(nameOf(id)))
    .map(([id]) => id);
}

/** The entry with what those older ones about the same have changed: it goes out in their place. */
async function withOlderChanges(entry: QueuedMutation, [oldest]: readonly string[]): Promise<QueuedMutation> {
  const before = entry.before && oldest && (await openContent(beforeKey(oldest)));
  return before ? { ...entry, before } : entry;
}

/** The user's waiting writes, or those to one address, newest first. */
export async function queuedWrites(url?: string): Promise<QueuedMutation[]> {
  const waiting = await waitingFor(signedInUser() ?? null);
  const isShown = ([id, ticket]: Waiting) => (!url || ticket.url === url) && !unshown.has(id);
  const entries = await Promise.all(
    waiting
      .filter(isShown)
      .reverse()
      .map(async ([id, ticket]) => {
        const entry = await open(id, ticket);
        // Sent meanwhile, it may have been read without its body.
        return (await storage.getItem(ticketKey(id))) === undefined ? undefined : entry;
      }),
  );
  return entries.flatMap((entry) => entry ?? []);
}

/** What the user's waiting writes to this address say, newest first. */
export const queuedBodies = async (url: string): Promise<unknown[]> =>
  (await queuedWrites(url)).flatMap(({ body }) => body ?? []);

/**
 * Sends a newer write in place of waiting ones about the same. No replay runs meanwhile: it would send the older
 * ones after it.
 */
export function sendInPlaceOf<T>(
  older: readonly string[],
  entry: QueuedMutation,
  send: (entry: QueuedMutation) => Promise<T>,
): Promise<T> {
  return exclusive("offline-queue", async () => {
    const waiting = (await queuedBefore(entry)).filter((id) => older.includes(id));
    const latest = await withOlderChanges(entry, waiting);
    // A request that hangs must not hold up the queue for ever.
    const answer = await withinTime(SENDING_PATIENCE, () => send(latest));
    await remove(waiting).catch((error) => console.warn("Replaced writes not dropped:", error));
    return answer;
  });
}

/** The user's entries and those made while nobody was signed in, oldest first. */
async function waitingFor(owner: string | null): Promise<Waiting[]> {
  const tickets = await storage.entries(TICKETS);
  const opened = await Promise.all(
    tickets.map(async ([key, sealed]): Promise<Waiting[]> => {
      const id = key.slice(TICKETS.length);
      const text = await unseal(sealed);
      // Sealed with a key that is gone: nobody can read it any more.
      if (text === undefined) await remove([id]);
      return text === undefined ? [] : [[id, JSON.parse(text)]];
    }),
  );
  return opened.flat().filter(([, ticket]) => ticket.owner === undefined || ticket.owner === owner);
}

/** Nothing when the entry can't be read any more. */
async function open(
  id: string,
  { method, url }: Pick<Ticket, "method" | "url">,
): Promise<QueuedMutation | undefined> {
  const [body, before] = await Promise.all([openContent(bodyKey(id)), openContent(beforeKey(id))]);
  return body === null ? undefined : { method, url, body, ...(before ? { before } : {}) };
}

/** `null` when it was sealed with a key that is gone. */
async function openContent(key: string): Promise<unknown> {
  const sealed = await storage.getItem(key);
  if (sealed === undefined) return undefined;
  const text = await unseal(sealed);
  return text === undefined ? null : JSON.parse(text);
}

const sealContent = async (content: unknown) =>
  content === undefined ? undefined : seal(JSON.stringify(content));

const sealTicket = (ticket: Ticket) => seal(JSON.stringify(ticket));

const note = async (id: string, ticket: Ticket) => storage.write([[ticketKey(id), await sealTicket(ticket)]]);

async function remove(ids: readonly string[]) {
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

/** Ids sort by time, also after the device's clock was set back; the ending tells two tabs apart. */
async function nextId(): Promise<string> {
  newest ??= newestStored().catch(() => 0);
  newest = newest.then((stamp) => Math.max(Date.now(), stamp + 1));
  const stamp = await newest;
  return `${stamp.toString(36).padStart(9, "0")}-${Math.random().toString(36).slice(2, 8)}`;
}

async function newestStored(): Promise<number> {
  const [key] = (await storage.entries(TICKETS)).at(-1) ?? [];
  return key ? Number.parseInt(key.slice(TICKETS.length), 36) : 0;
}
