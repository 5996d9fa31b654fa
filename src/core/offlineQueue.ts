import { exclusive } from "#/platform/exclusive";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import { isRefusal, MAX_REFUSALS, statusOf } from "./answers";
import { signedInUser } from "./stores";

export interface QueuedMutation {
  method: "POST" | "PUT" | "DELETE";
  /** Relative to the API's base address. */
  url: string;
  body?: unknown;
}

/** What an entry is, kept apart from its body so that looking through the queue stays cheap. */
interface Ticket {
  method: QueuedMutation["method"];
  url: string;
  /** The user who made the write; absent when nobody was signed in. */
  owner?: string;
  refusals: number;
}

type Waiting = [id: string, ticket: Ticket];

const TICKETS = "queue-ticket/";
const ticketKey = (id: string) => TICKETS + id;
const bodyKey = (id: string) => `queue-body/${id}`;

let newest: Promise<number> | undefined;
/** Entries that the server accepted but that the storage has failed to remove so far. */
const accepted = new Set<string>();

/** Resolves once the entry would survive a restart; rejects when it can't be kept. */
export async function enqueue(
  entry: QueuedMutation,
  owner: string | undefined = signedInUser(),
): Promise<void> {
  const id = await nextId();
  const { method, url, body } = entry;
  const [ticket, sealedBody] = await Promise.all([
    sealTicket({ method, url, owner, refusals: 0 }),
    body === undefined ? undefined : seal(JSON.stringify(body)),
  ]);
  await storage.write([
    [bodyKey(id), sealedBody],
    [ticketKey(id), ticket],
  ]);
}

/**
 * Sends the user's waiting writes in the order in which they were made. One replay runs at a time on this
 * device, and an accepted entry is gone from the storage before the next one is sent.
 */
export function replayQueue(
  sender: (entry: QueuedMutation) => Promise<unknown>,
  owner: string | null = signedInUser() ?? null,
): Promise<{ succeeded: number; discarded: number }> {
  return exclusive("offline-queue", async () => {
    const counts = { succeeded: 0, discarded: 0 };
    // A later state of a resource must not be overwritten by an earlier one that is tried again.
    const held = new Set<string>();

    for (const [id, ticket] of await waitingFor(owner)) {
      if (accepted.has(id)) {
        await remove(id);
        continue;
      }
      if (ticket.method !== "POST" && held.has(ticket.url)) continue;
      const entry = await open(id, ticket);
      if (!entry) {
        await remove(id);
        counts.discarded++;
        continue;
      }
      try {
        await sender(entry);
      } catch (error) {
        if (isRefusal(error) && ticket.refusals + 1 >= MAX_REFUSALS) {
          await remove(id);
          counts.discarded++;
          continue;
        }
        if (isRefusal(error)) {
          const refused = await sealTicket({ ...ticket, refusals: ticket.refusals + 1 });
          await storage.write([[ticketKey(id), refused]]);
        } else if ((statusOf(error) ?? 0) < 500) {
          // No connection, no session or too many requests: the others would meet the same.
          break;
        }
        held.add(ticket.url);
        continue;
      }
      accepted.add(id);
      await remove(id);
      counts.succeeded++;
    }
    return counts;
  });
}

/** Whether a write of this user to this address is still waiting. */
export async function isQueued(url: string, owner: string | undefined = signedInUser()): Promise<boolean> {
  const waiting = await waitingFor(owner ?? null);
  return waiting.some(([, ticket]) => ticket.url === url);
}

/** Drops the changes to a resource that a newer one has made pointless. */
export function dropQueued(url: string, owner: string | undefined = signedInUser()): Promise<void> {
  // Not under a replay that has already looked through the queue.
  return exclusive("offline-queue", async () => {
    for (const [id, ticket] of await waitingFor(owner ?? null)) {
      if (ticket.url === url && ticket.method !== "POST") await remove(id);
    }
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
      if (text === undefined) await remove(id);
      return text === undefined ? [] : [[id, JSON.parse(text)]];
    }),
  );
  return opened.flat().filter(([, ticket]) => ticket.owner === undefined || ticket.owner === owner);
}

async function open(id: string, { method, url }: Ticket): Promise<QueuedMutation | undefined> {
  const sealed = await storage.getItem(bodyKey(id));
  if (sealed === undefined) return { method, url };
  const text = await unseal(sealed);
  return text === undefined ? undefined : { method, url, body: JSON.parse(text) };
}

const sealTicket = (ticket: Ticket) => seal(JSON.stringify(ticket));

async function remove(id: string) {
  await storage.write([
    [ticketKey(id), undefined],
    [bodyKey(id), undefined],
  ]);
  accepted.delete(id);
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
