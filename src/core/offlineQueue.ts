import { exclusive } from "#/platform/exclusive";
import { SENDING_PATIENCE, withinTime } from "#/platform/withinTime";
import { codeOf, isRefusal, MAX_REFUSALS, statusOf } from "./answers";
import { isOnline } from "./network";
import { noteRefusal, toldOf } from "./refusedWrites";
import { announceReplay } from "./serverNews";
import {
  accepted,
  announceQueueChange,
  isStored,
  LostError,
  nextId,
  note,
  open,
  openChange,
  type QueuedMutation,
  remove,
  store,
  type Ticket,
  timeOfSending,
  UnreadableQueueError,
  type Waiting,
  waitingFor,
} from "./storedWrites";
import { signedInUser } from "./stores";
import { subjectOf } from "./writeSubject";
import { isShown, writesUnderWay } from "./writeUnderWay";

type Sender = (entry: QueuedMutation) => Promise<unknown>;

/** After so many cuts the fault is taken to lie with the entry: the others no longer wait for it. */
const MAX_CUTS = 3;
const TIMED_OUT = 408;

/** Resolves once the entry would survive a restart; rejects when it can't be kept. */
export async function enqueue(
  entry: QueuedMutation,
  owner: string | undefined = signedInUser(),
  cuts = 0,
): Promise<void> {
  await store(await nextId(), entry, owner, cuts);
  announceQueueChange();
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
    const isUnderWay = await writesUnderWay();
    let isReadable = true;

    for (const [id, ticket] of troubledLast(wanted)) {
      // The connection can go while another tab's replay is waited for.
      if (!isOnline()) break;
      if (done.has(id) || (ticket.subject !== undefined && held.has(ticket.subject))) continue;
      if (isUnderWay(id)) {
        if (ticket.subject !== undefined) held.add(ticket.subject);
        continue;
      }
      // It was under way when the queue was read, and has arrived since.
      if (!(await isStored(id))) continue;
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
      } else {
        if (outcome === "unreadable") isReadable = false;
        if (ticket.subject !== undefined) held.add(ticket.subject);
      }
    }
    if (counts.succeeded + counts.discarded > 0) announceReplay();
    if (!isReadable) throw new UnreadableQueueError("Some entries can't be opened for now");
    return counts;
  });
}

/** What becomes of the entry, and whether those behind it are worth trying. */
async function sendEntry(
  id: string,
  ticket: Ticket,
  older: readonly string[],
  sender: Sender,
): Promise<"accepted" | "discarded" | "waits" | "unreadable" | "stop"> {
  const { method, url, owner } = ticket;
  const mayBeDone = ticket.sentAt !== undefined;
  let entry: QueuedMutation;
  try {
    entry = await withOlderChanges(await open(id, ticket), older, owner);
  } catch (error) {
    if (!(error instanceof LostError)) return "unreadable";
    await noteRefusal(id, { method, url, owner, mayBeDone });
    return "discarded";
  }
  const sent = { ...ticket, sentAt: ticket.sentAt ?? timeOfSending() };
  try {
    // The application can end before the answer comes.
    if (!mayBeDone) await note(id, sent).catch((error) => console.warn("Sending not noted:", error));
    await sender(entry);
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
      await noteRefusal(id, { ...toldOf(entry), owner, code, mayBeDone });
      return "discarded";
    }
    if (status !== undefined && status >= 500) return "waits";
    // No session, too many requests or no connection: the others would meet the same.
    if (status !== undefined && status !== TIMED_OUT) {
      if (!mayBeDone) await note(id, ticket);
      return "stop";
    }
    if (!isOnline()) return "stop";
    const cuts = ticket.cuts + 1;
    await note(id, { ...sent, cuts });
    return cuts === MAX_CUTS ? "waits" : "stop";
  }
}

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
  const isUnderWay = await writesUnderWay();
  return waiting.filter(([id, ticket]) => ticket.subject === subject && !isUnderWay(id)).map(([id]) => id);
}

/** The entry with what those older ones about the same have changed: it goes out in their place. */
async function withOlderChanges(
  entry: QueuedMutation,
  older: readonly string[],
  owner: string | undefined,
): Promise<QueuedMutation> {
  if (!entry.before || older.length === 0) return entry;
  const { method, url } = entry;
  const changes = older.map((id) =>
    openChange(id).catch(async (error) => {
      if (!(error instanceof LostError)) throw error;
      await noteRefusal(id, { method, url, owner, mayBeDone: false });
      return [];
    }),
  );
  return { ...entry, earlier: (await Promise.all(changes)).flat() };
}

/** The user's waiting writes, or those to one address, newest first. */
export const queuedWrites = (url?: string, owner?: string): Promise<QueuedMutation[]> =>
  queuedWhere((ticket) => !url || ticket.url === url, owner);

/** What isn't wanted is never opened: it can hold photographs. */
export async function queuedWhere(
  isWanted: (ticket: Ticket) => boolean,
  owner: string | undefined = signedInUser(),
): Promise<QueuedMutation[]> {
  const waiting = await waitingFor(owner ?? null);
  const entries = await Promise.all(
    waiting
      .filter(([id, ticket]) => isWanted(ticket) && isShown(id))
      .reverse()
      .map(async ([id, ticket]) => {
        // What can't be opened is told by the next replay.
        const entry = await open(id, ticket).catch(() => undefined);
        // Sent meanwhile, it may have been read without its body.
        return (await isStored(id)) ? entry : undefined;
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
    const latest = await withOlderChanges(entry, waiting, signedInUser());
    // A request that hangs must not hold up the queue for ever.
    const answer = await withinTime(SENDING_PATIENCE, () => send(latest));
    await remove(waiting).catch((error) => console.warn("Replaced writes not dropped:", error));
    return answer;
  });
}
