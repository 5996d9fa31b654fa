import { type RefObject, useLayoutEffect, useRef } from "react";
import { takeTurns } from "#/platform/turns";
import { answerOf, settledAnswer } from "./succeeds";

type Stored = { resourceType: string; id?: string };

/** The saves of a record that are under way or waiting. */
interface Queue {
  length: number;
  failures: number;
  /** What the last of them left: pages get to see it only later. */
  stored?: Stored;
}

const queues = new Map<string, Queue>();

const nameOf = ({ resourceType, id }: Stored) => `${resourceType}/${id}`;

interface Known {
  /** As the host last gave it. */
  given: Stored;
  latest: Stored;
}

/** What the editors on the screen know. One that was drawn during a save was given the record of before. */
const editors = new Set<RefObject<Known>>();

interface SaveOptions<Item> {
  /** Ends the work on the record: isn't sent if a save before it fails, whose entries it would shut out. */
  isFinal?: boolean;
  /** Stores the change in place of `send`, and answers with the record as it then is. */
  by?: (record: Item) => unknown;
  /** Hears how it ended before the next save is made of what this one left. */
  onAnswer?: (saved: Item | false) => void;
}

/**
 * Gets the change, to be made to the record as it stands when its turn comes, and answers with the record
 * as it then is, or `false` if it wasn't saved. A change that gives nothing is no longer possible by then.
 */
export type SaveRecord<Item> = (
  edit: (record: Item) => Item | undefined,
  options?: SaveOptions<Item>,
) => Promise<Item | false>;

/**
 * Saves the changes of one record one after another, whichever page asks, each made to what is stored by then: its
 * parts are edited side by side, and every save sends all of it. `send` answers as hosts do, with the saved record if
 * it has one. It also gets the record without this save's changes, for hosts that store the changes alone.
 */
export function useRecordSaves<Item extends Stored>(
  record: Item,
  send: (edited: Item, before: Item) => unknown,
): SaveRecord<Item> {
  const known = useRef<Known>({ given: record, latest: record });
  useLayoutEffect(() => {
    // Effects also run again when a hidden page is shown once more.
    if (known.current.given !== record) known.current = { given: record, latest: record };
    editors.add(known);
    return () => void editors.delete(known);
  }, [record]);

  async function take(queue: Queue, ...[edit, { by }]: Required<Parameters<SaveRecord<Item>>>) {
    const before = (queue.stored ?? known.current.latest) as Item;
    const edited = edit(before);
    if (!edited) return false;
    const answer = await settledAnswer(() => (by ? by(edited) : send(edited, before)));
    if (answer === false) return false;
    const stored = isSameKind(answer, record) ? answer : edited;
    queue.stored = stored;
    known.current.latest = stored;
    for (const { current: other } of editors) {
      if (record.id && nameOf(other.given) === nameOf(record)) other.latest = stored;
    }
    return stored;
  }

  return (edit, options = {}) => {
    const name = nameOf(record);
    const queue = queues.get(name) ?? { length: 0, failures: 0 };
    const earlierFailures = queue.failures;
    queues.set(name, queue);
    queue.length += 1;
    return answerOf(() =>
      takeTurns(name, async () => {
        const isShutOut = options.isFinal && queue.failures > earlierFailures;
        let saved: Item | false = false;
        try {
          saved = !isShutOut && (await take(queue, edit, options));
          return saved;
        } finally {
          options.onAnswer?.(saved);
          if (!saved) queue.failures += 1;
          queue.length -= 1;
          if (queue.length === 0) queues.delete(name);
        }
      }),
    );
  };
}

const isSameKind = <Item extends Stored>(answer: unknown, { resourceType }: Item): answer is Item =>
  typeof answer === "object" &&
  answer !== null &&
  "resourceType" in answer &&
  answer.resourceType === resourceType;
