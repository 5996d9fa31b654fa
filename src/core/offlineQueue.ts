import { exclusive } from "#/platform/exclusive";
import { codeOf, isGivenUp, isRefusal, mayBeDone, statusOf, wasAnswered, withRefusal } from "./answers";
import { isOnline } from "./network";
import { noteRefusal, toldOf } from "./refusedWrites";
import { announceReplay } from "./serverNews";
import {
  announceQueueChange,
  drop,
  isStored,
  LostError,
  nextId,
  note,
  open,
  type QueuedMutation,
  store,
  type Ticket,
  type Waiting,
  waitingFor,
} from "./storedWrites";
import { signedInUser } from "./stores";
import { awaitedWrite, type Caller, isAwaited, takeCaller, WAITS } from "./writeCallers";
import { matterOf, subjectOf } from "./writeSubject";

/** Gives the server's answer. It says before it sends: the application can end before the answer comes. */
export type Sender = (entry: QueuedMutation, noteSending: () => Promise<unknown>) => Promise<unknown>;

interface Counts {
  succeeded: number;
  discarded: number;
}

/** After so many failures of an entry, which take some minutes, those behind it no longer wait for it. */
const MAX_FAILURES = 6;

/** Keeps the entry for a replay. Resolves once it would survive a restart; rejects when it can't be kept. */
export async function enqueue(
  entry: QueuedMutation,
  owner: string | undefined = signedInUser(),
): Promise<void> {
  await store(await nextId(), entry, owner);
  announceQueueChange();
}

/**
 * Sends the user's waiting writes, or those of one matter alone. Each matter has one sender at a time on this device,
 * which takes what it finds when its turn comes.
 */
export async function replayQueue(
  sender: Sender,
  owner: string | null = signedInUser() ?? null,
  matter?: string,
): Promise<Counts> {
  const matters =
    matter === undefined ? (await waitingFor(owner)).map(([, ticket]) => matterOf(ticket)) : [matter];
  const turns = await Promise.allSettled([...new Set(matters)].map((each) => takeTurn(each, sender, owner)));
  const counts = { succeeded: 0, discarded: 0 };
  for (const turn of turns) {
    if (turn.status === "rejected") throw turn.reason;
    counts.succeeded += turn.value.succeeded;
    counts.discarded += turn.value.discarded;
  }
  return counts;
}

/** Turns that haven't begun: each will find all that is stored until then. */
const nextTurns = new Map<string, Promise<Counts>>();

function takeTurn(matter: string, sender: Sender, owner: string | null): Promise<Counts> {
  const name = `${matter} ${owner}`;
  const next = nextTurns.get(name);
  if (next) return next;
  const forget = () => nextTurns.delete(name);
  const turn = inTurn(matter, () => {
    forget();
    return sendMatter(matter, sender, owner);
  });
  nextTurns.set(name, turn);
  turn.catch(forget);
  return turn;
}

const inTurn = <T>(matter: string, task: () => Promise<T>) => exclusive(`writes/${matter}`, task);

async function sendMatter(matter: string, sender: Sender, owner: string | null): Promise<Counts> {
  const counts = { succeeded: 0, discarded: 0 };
  // A later state must not be overwritten by an earlier one that is tried again.
  const held = new Set<string>();
  let unreadable: unknown;
  const waiting = (await waitingFor(owner)).filter(([, ticket]) => matterOf(ticket) === matter);
  for (const run of runsOf(waiting)) {
    // The connection can go while another tab's turn is waited for.
    if (!isOnline()) break;
    const [[, { subject }]] = run;
    if (subject && held.has(subject)) continue;
    try {
      const opened = await openRun(run, counts);
      if (await sendRun(opened, sender, counts)) continue;
      if (opened.some(({ ticket }) => ticket.failures < MAX_FAILURES)) break;
    } catch (error) {
      unreadable = error;
    }
    if (subject) held.add(subject);
  }
  if (counts.succeeded + counts.discarded > 0) announceReplay();
  if (unreadable) throw unreadable;
  return counts;
}

/** What follows one another about the same goes out together: nothing in between can rely on a part of it. */
function runsOf(waiting: readonly Waiting[]): Waiting[][] {
  const runs: Waiting[][] = [];
  for (const entry of waiting) {
    const [, { subject }] = entry;
    const run = runs.at(-1);
    if (run && subject && run[0][1].subject === subject) run.push(entry);
    else runs.push([entry]);
  }
  return runs;
}

interface Opened {
  id: string;
  ticket: Ticket;
  entry: QueuedMutation;
}

/** Without those that are lost, of which the user is told. */
async function openRun(run: readonly Waiting[], counts: Counts): Promise<Opened[]> {
  const opened = run.map(async ([id, ticket]): Promise<Opened[]> => {
    try {
      return [{ id, ticket, entry: awaitedWrite(id) ?? (await open(id, ticket)) }];
    } catch (error) {
      if (!(error instanceof LostError)) throw error;
      await giveUp({ id, ticket, entry: ticket }, counts);
      return [];
    }
  });
  return (await Promise.all(opened)).flat();
}

/** Whether nothing of it waits any longer. */
async function sendRun(run: readonly Opened[], sender: Sender, counts: Counts): Promise<boolean> {
  const newest = run.at(-1);
  if (!newest) return true;
  const earlier = run.slice(0, -1).map(({ entry }) => entry);
  try {
    const answer = await sender({ ...newest.entry, ...(earlier.length && { earlier }) }, () =>
      Promise.all(run.map(noteSending)),
    );
    await finish(run, counts, (caller) => caller.answer(answer));
    return true;
  } catch (error) {
    // The server has taken it, though nobody can read what it says.
    if (wasAnswered(error) && statusOf(error) === undefined) {
      await finish(run, counts, (caller) => caller.refuse(error));
      return true;
    }
    if (run.length > 1 && isRefusal(error)) return sendOneByOne(run, sender, counts);
    const ends = await Promise.all(run.map((each) => endsWith(each, error, counts)));
    return ends.every(Boolean);
  }
}

/** Of several changes one alone can be at fault. */
async function sendOneByOne(run: readonly Opened[], sender: Sender, counts: Counts): Promise<boolean> {
  for (const each of run) if (!(await sendRun([each], sender, counts))) return false;
  return true;
}

async function finish(run: readonly Opened[], counts: Counts, tell: (caller: Caller) => void) {
  const callers = run.flatMap(({ id }) => takeCaller(id) ?? []);
  await drop(run.map(({ id }) => id));
  callers.forEach(tell);
  counts.succeeded += run.length - callers.length;
}

async function noteSending({ id, ticket }: Opened) {
  if (!ticket.mayBeDone) await note(id, { ...ticket, mayBeDone: true });
}

/** Whether the entry is given up after this failure. Who still waits for its outcome is told why, else the user is. */
async function endsWith(failed: Opened, error: unknown, counts: Counts): Promise<boolean> {
  const { id, ticket } = failed;
  const caller = takeCaller(id);
  if (caller && (isRefusal(error) || (wasAnswered(error) && !caller.keepsTrying))) {
    await drop([id]);
    caller.refuse(error);
    return true;
  }
  caller?.answer(WAITS);
  const refusals = isRefusal(error) ? withRefusal(ticket) : undefined;
  // A reason given in the server's own words is its last one.
  if (refusals && (codeOf(error) !== undefined || isGivenUp(refusals))) {
    await giveUp(failed, counts, codeOf(error));
    return true;
  }
  const failures = ticket.failures + (mayBeDone(error) && isOnline() ? 1 : 0);
  await note(id, { ...ticket, ...refusals, failures, mayBeDone: ticket.mayBeDone || mayBeDone(error) });
  return false;
}

async function giveUp({ id, ticket, entry }: Opened, counts: Counts, code?: string) {
  const { owner, mayBeDone: wasSent = false } = ticket;
  await noteRefusal(id, { ...toldOf(entry), owner, code, mayBeDone: wasSent });
  await drop([id]);
  counts.discarded++;
}

/**
 * Sends a write that isn't kept, in place of what waits about the same and would undo it later. Like a new PIN after the
 * removal of a forgotten one.
 */
export async function sendPastQueue(
  entry: QueuedMutation,
  owner: string | undefined,
  send: (entry: QueuedMutation) => Promise<unknown>,
): Promise<unknown> {
  const subject = subjectOf(entry);
  if (subject === undefined) return send(entry);
  return inTurn(matterOf(entry), async () => {
    const waiting = await waitingFor(owner ?? null);
    const older = waiting.filter(([, ticket]) => ticket.subject === subject);
    const earlier = await Promise.all(older.map(([id, ticket]) => open(id, ticket)));
    const answer = await send({ ...entry, earlier });
    await drop(older.map(([id]) => id));
    return answer;
  });
}

/** The user's waiting writes, or those to one address, newest first. */
export const queuedWrites = (url?: string, owner?: string): Promise<QueuedMutation[]> =>
  queuedWhere((ticket, id) => !isAwaited(id) && (!url || ticket.url === url), owner);

/** Also of those that may still be answered at once. What isn't wanted is never opened: it can hold photographs. */
export async function queuedWhere(
  isWanted: (ticket: Ticket, id: string) => boolean,
  owner: string | undefined = signedInUser(),
): Promise<QueuedMutation[]> {
  const waiting = await waitingFor(owner ?? null);
  const entries = await Promise.all(
    waiting
      .filter(([id, ticket]) => isWanted(ticket, id))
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
