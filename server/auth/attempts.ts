import { HttpError } from "../httpError";

const WINDOW = 15 * 60_000;
/** Together, all callers have so many times the tries of one. */
const CALLERS = 10;

interface Attempt {
  caller: string;
  time: number;
}

/**
 * Refuses further tries at a key after too many within a quarter of an hour. Counted for each caller, so that
 * somebody who tries another person's number doesn't lock out its owner.
 */
export class Attempts {
  private readonly made = new Map<string, Attempt[]>();

  constructor(
    private readonly allowed: number,
    private readonly now: () => number,
  ) {}

  private recent(key: string) {
    return (this.made.get(key) ?? []).filter(({ time }) => time > this.now() - WINDOW);
  }

  check(key: string, caller = "") {
    const recent = this.recent(key);
    const own = recent.filter((attempt) => attempt.caller === caller);
    if (own.length >= this.allowed || recent.length >= this.allowed * CALLERS)
      throw new HttpError(429, "too_many_attempts");
  }

  count(key: string, caller = "") {
    this.made.set(key, [...this.recent(key), { caller, time: this.now() }]);
  }

  clear(key: string) {
    this.made.delete(key);
  }
}
