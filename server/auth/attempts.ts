import { HttpError } from "../httpError";

const WINDOW = 15 * 60_000;

/** Refuses further tries of a key after too many failures within a quarter of an hour. */
export class Attempts {
  private readonly failures = new Map<string, number[]>();

  constructor(
    private readonly allowed: number,
    private readonly now: () => number,
  ) {}

  private recent(key: string) {
    return (this.failures.get(key) ?? []).filter((time) => time > this.now() - WINDOW);
  }

  check(key: string) {
    if (this.recent(key).length >= this.allowed) throw new HttpError(429, "too_many_attempts");
  }

  fail(key: string) {
    this.failures.set(key, [...this.recent(key), this.now()]);
  }

  clear(key: string) {
    this.failures.delete(key);
  }
}
