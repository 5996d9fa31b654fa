const answers = new WeakSet<object>();

/** Makes the body of a write that has to wait its answer. */
export function waitingAnswer<T>(body: T): T {
  if (typeof body === "object" && body) answers.add(body);
  return body;
}

/** Whether a write's answer is its own body, because the server doesn't have it yet. */
export const isWaiting = (answer: unknown): boolean =>
  typeof answer === "object" && answer !== null && answers.has(answer);
