import { observable } from "./observable";
import { persist } from "./persist";

/** So much of a difference can be the time that an answer has travelled. */
const JOURNEY = 60_000;

/** By how much the server's clock is ahead of this device's. */
const clock$ = observable<{ lead?: number }>({});
const stored = persist(clock$, { name: "server-clock" });

export const loadServerClock = (): Promise<void> => stored.load();

/** An answer says when it was sent off. Of several the one that travelled least is the closest. */
export function readClock(answer: Response): void {
  const lead = Date.parse(answer.headers?.get("date") ?? "") - Date.now();
  const known = clock$.lead.get();
  if (Number.isNaN(lead) || (known !== undefined && lead <= known && lead > known - JOURNEY)) return;
  clock$.lead.set(lead);
}

/** The time by the server's clock; nothing before one of its answers has told. It never lies ahead of it. */
export function serverTime(): number | undefined {
  const lead = clock$.lead.get();
  return lead === undefined ? undefined : Date.now() + lead;
}
