import { isOnline } from "./network";
import { announceQueueChange, nextId, type QueuedMutation, store } from "./storedWrites";
import { signedInUser } from "./stores";

/** Who made a write and still waits to hear what becomes of it. */
export interface Caller {
  /** After `WAITS` whatever becomes of the write is told elsewhere. */
  answer: (answer: unknown) => void;
  refuse: (error: unknown) => void;
  /** Whether it may also wait when the server fails. */
  keepsTrying: boolean;
  write: QueuedMutation;
}

/** So long a write may go unanswered before the user is told that it waits. */
const PATIENCE = 8_000;

/** Given in place of the server's answer. */
export const WAITS = Symbol("waits");

/** By the id of the write. */
const callers = new Map<string, Caller>();

/** Gives whoever is to be told the outcome, which happens once. */
export function takeCaller(id: string): Caller | undefined {
  const caller = callers.get(id);
  callers.delete(id);
  return caller;
}

/** Such a write doesn't count as waiting yet. */
export const isAwaited = (id: string): boolean => callers.has(id);

/** It is at hand, and a photograph takes seconds to open. */
export const awaitedWrite = (id: string): QueuedMutation | undefined => callers.get(id)?.write;

/** The storage wouldn't take a write. */
export class NotKeptError extends Error {}

/** Keeps a write, has it sent, and gives the server's answer or refusal, or after some seconds that it waits. */
export async function submit(
  write: QueuedMutation,
  keepsTrying: boolean,
  send: () => Promise<unknown>,
): Promise<unknown> {
  const owner = signedInUser();
  const id = await nextId();
  const outcome = new Promise((answer, refuse) => {
    callers.set(id, { write: { ...write, id }, keepsTrying, answer, refuse });
  });
  try {
    await store(id, write, owner);
  } catch (error) {
    callers.delete(id);
    throw new NotKeptError(String(error));
  }
  const leave = () => {
    takeCaller(id)?.answer(WAITS);
    announceQueueChange();
  };
  const patience = setTimeout(leave, PATIENCE);
  if (isOnline()) send().then(leave, leave);
  else leave();
  return outcome.finally(() => clearTimeout(patience));
}
