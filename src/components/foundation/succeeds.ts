import { showUnexpectedError } from "#/core/showUnexpectedError";

/** What a host answers: the record as it was stored, nothing if it has none to give, or `false` after a failure. */
export type HostAnswer<Item> = Promise<Item | false | undefined>;

/** What a host has answered. One that fails with `false` has told the user; a rejection is told here and gives `false` too. */
export async function settledAnswer<Answer>(action: () => Answer): Promise<Awaited<Answer> | false> {
  try {
    return await action();
  } catch (error) {
    console.warn(`Not done: ${error}`);
    showUnexpectedError(error);
    return false;
  }
}

interface Question {
  askedAt: number;
  giveUp: () => void;
}

const unanswered = new Set<Question>();

/** The same for screens, whose user may stop waiting. What comes later then changes nothing there. */
export function answerOf<Answer>(action: () => Answer): Promise<Awaited<Answer> | false> {
  return new Promise((resolve) => {
    const question = { askedAt: Date.now(), giveUp: () => resolve(false) };
    unanswered.add(question);
    settledAnswer(action).then((answer) => {
      unanswered.delete(question);
      resolve(answer);
    });
  });
}

/** Whether a host did what it was asked for: any answer but `false` says so, also none. */
export const succeeds = async (action: () => unknown): Promise<boolean> => (await answerOf(action)) !== false;

/** Lets fail whatever was asked since then and has no answer yet. */
export function stopWaiting(since: number) {
  for (const { askedAt, giveUp } of unanswered) if (askedAt >= since) giveUp();
}
