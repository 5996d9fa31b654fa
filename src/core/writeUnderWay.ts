import { heldNames, hold } from "#/platform/held";
import { codeOf } from "./answers";
import { noteRefusal, toldOf } from "./refusedWrites";
import { announceReplay } from "./serverNews";
import { accepted, announceQueueChange, nextId, type QueuedMutation, remove, store } from "./storedWrites";

const nameOf = (id: string) => `write/${id}`;

/** Those that this page is sending and that don't count as waiting yet. */
const unshown = new Set<string>();

/** Whether an entry counts as waiting, or this page may still tell that it is done. */
export const isShown = (id: string) => !unshown.has(id);

/** Tells of an entry whether a page is sending it just now. */
export async function writesUnderWay(): Promise<(id: string) => boolean> {
  const held = await heldNames();
  return (id) => held.has(nameOf(id));
}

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
    if (unshown.delete(id)) announceQueueChange();
  };
  const drop = async () => {
    const wasShown = !unshown.has(id);
    if (isKept) {
      accepted.add(id);
      await remove([id]).catch((error) => console.warn("Sent write not dropped:", error));
    }
    unshown.delete(id);
    letGo();
    if (wasShown) announceReplay();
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
      await noteRefusal(id, { ...toldOf(entry), owner, code: codeOf(error), mayBeDone: false });
      await drop();
    },
  };
}
