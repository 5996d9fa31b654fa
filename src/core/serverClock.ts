/** An answer that travelled longer tells nothing: the device may have slept meanwhile. */
const LONGEST_JOURNEY = 60_000;

/** So far the device's two clocks may part before one of them was put right or stood still. */
const TOLERANCE = 2_000;

interface Reading {
  /** By how much the server's clock is ahead of this device's. */
  lead: number;
  /** Between the device's clock and the one that nobody can set. */
  offset: number;
}

let known: Reading | undefined;

const offsetNow = () => Date.now() - performance.now();

const isOutdated = ({ offset }: Reading) => Math.abs(offsetNow() - offset) > TOLERANCE;

/** An answer says when it was sent off. Of several the one that travelled least is the closest. */
export function readClock(answer: Response, askedAt: number): void {
  const now = Date.now();
  const lead = Date.parse(answer.headers?.get("date") ?? "") - now;
  if (Number.isNaN(lead) || Math.abs(now - askedAt) > LONGEST_JOURNEY) return;
  const isCloser = !known || isOutdated(known) || lead > known.lead || lead < known.lead - LONGEST_JOURNEY;
  if (isCloser) known = { lead, offset: offsetNow() };
}

const leadNow = () => (known && !isOutdated(known) ? known.lead : undefined);

/** A time of the device's clock by the server's, as far as that is known. */
export const byServerClock = (time: number): number => time + (leadNow() ?? 0);

/**
 * The time by the server's clock, and never ahead of it. Nothing before one of its answers has told, or since the
 * device's own clock was changed.
 */
export function serverTime(): number | undefined {
  return leadNow() === undefined ? undefined : byServerClock(Date.now());
}
