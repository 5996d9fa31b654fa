import { observable, type Table } from "./observable";
import { persist } from "./persist";
import type { QueuedMutation } from "./storedWrites";

/** A write that had waited and that the server won't take: the user believed that it was done. */
export interface RefusedWrite {
  owner?: string;
  method: QueuedMutation["method"];
  url: string;
  /** The server's word for its reason. */
  code?: string;
  /** When what was written takes place, where it says so. */
  start?: string;
  /** An earlier attempt went unanswered, so the refusal can mean that it was done then. */
  mayBeDone: boolean;
}

/** Not even what it was is known. */
const LOST: RefusedWrite = { method: "POST", url: "", mayBeDone: false };
const lostId = (owner = "") => `lost/${owner}`;

/** By the id of the queue's entry. */
export const refusedWrites$ = observable<Table<RefusedWrite>>({});
const stored = persist(refusedWrites$, {
  name: "refused-writes",
  isSealed: true,
  onLost: () => refusedWrites$[lostId()].set(LOST),
});

export const loadRefusedWrites = (): Promise<void> => stored.load();

/** What a refusal tells of its write. */
export const toldOf = ({ method, url, body }: QueuedMutation) => {
  const { start } = (body ?? {}) as { start?: unknown };
  return { method, url, ...(typeof start === "string" && { start }) };
};

/** Resolves once the note would survive a restart. */
export async function noteRefusal(id: string, write: RefusedWrite): Promise<void> {
  await stored.load();
  refusedWrites$[id].set(write);
  await stored.save();
}

/** Something that the user believed to be kept here can't be opened any more. Much of it is told once. */
export const noteLost = (owner?: string): Promise<void> => noteRefusal(lostId(owner), { ...LOST, owner });

export const dismissRefusal = (id: string): void => refusedWrites$[id].delete();

/** What the user hasn't read yet, oldest first. */
export function unreadRefusals(
  refused: Table<RefusedWrite>,
  user: string | undefined,
): [id: string, write: RefusedWrite][] {
  return Object.entries(refused)
    .filter((entry): entry is [string, RefusedWrite] => entry[1] !== undefined)
    .filter(([, { owner }]) => owner === undefined || owner === user)
    .sort(([one], [other]) => one.localeCompare(other));
}
