/** Observation id → whether its card holds unsaved edits. */
export type PendingResults = Readonly<Record<string, boolean>>;

/** Gives back the same object when nothing changes, so that telling it at each draw doesn't cause another one. */
export const markPending = (pending: PendingResults, id: string, isPending: boolean): PendingResults =>
  Boolean(pending[id]) === isPending ? pending : { ...pending, [id]: isPending };

export const anyPending = (pending: PendingResults) => Object.values(pending).some(Boolean);
