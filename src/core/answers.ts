const answered = new WeakSet<object>();

/** Waits for the reading of an answer. One that nobody can read counts as answered too, one that broke off doesn't. */
export async function afterAnswer<T>(reading: Promise<T>): Promise<T> {
  try {
    return await reading;
  } catch (error) {
    if (error instanceof Error && error.name === "SyntaxError") answered.add(error);
    throw error;
  }
}

/** The HTTP status that an error carries; none when no answer came or it wasn't readable. */
export function statusOf(error: unknown): number | undefined {
  const status = (error as { status?: unknown } | undefined)?.status;
  return typeof status === "number" ? status : undefined;
}

/** The word with which the server names its reason for a refusal. */
export function codeOf(error: unknown): string | undefined {
  const code = (error as { code?: unknown } | undefined)?.code;
  return typeof code === "string" && code ? code : undefined;
}

/** The error that a failed answer to a JSON write stands for, with the server's own words where it has some. */
export async function failureOf(response: Response, message: string): Promise<Error> {
  const answer = (await response.json().catch(() => undefined)) as
    | { error?: string; code?: string }
    | undefined;
  const { status } = response;
  return Object.assign(new Error(answer?.error || message), {
    status,
    ...(answer?.code && { code: answer.code }),
  });
}

/** Whether the server got the request and answered: sending it again could then do it twice. */
export const wasAnswered = (error: unknown): boolean =>
  statusOf(error) !== undefined || (error instanceof Error && answered.has(error));

/** A write was sent and its answer never came: it may have been carried out all the same. */
export class UnansweredError extends Error {
  override name = "UnansweredError";
}

/** Whether a write that failed so can have been carried out, or would be if it were another one. */
export const mayBeDone = (error: unknown): boolean =>
  error instanceof UnansweredError || (statusOf(error) ?? 0) >= 500 || statusOf(error) === 408;

const MAX_REFUSALS = 3;
const MINUTE = 60_000;

/** How often the server has refused what waits for it. */
export interface Refusals {
  refusals: number;
  refusedAt?: number;
}

/**
 * After one more. A gateway also refuses while its server is being replaced, so those of a minute count as one, whatever
 * made the device try again so soon.
 */
export function withRefusal({ refusals, refusedAt = 0 }: Refusals): Refusals {
  const now = Date.now();
  return Math.abs(now - refusedAt) < MINUTE
    ? { refusals, refusedAt }
    : { refusals: refusals + 1, refusedAt: now };
}

/** Whether the server won't take it any more. */
export const isGivenUp = ({ refusals }: Refusals) => refusals >= MAX_REFUSALS;

/** A refusal of the request itself: not a missing session, a time-out or too many requests. */
export function isRefusal(error: unknown): boolean {
  const status = statusOf(error) ?? 0;
  return status >= 400 && status < 500 && ![401, 408, 429].includes(status);
}

/** No readable answer, or one that says nothing about the request: a server that is down or overloaded. */
export function isOutage(error: unknown): boolean {
  const status = statusOf(error);
  return status === undefined || status >= 500 || [408, 429].includes(status);
}
