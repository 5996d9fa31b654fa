import { showUnexpectedError } from "#/core/showUnexpectedError";

/** What a host answers: the record as it was stored, nothing if it has none to give, or `false` after a failure. */
export type HostAnswer<Item> = Promise<Item | false | undefined>;

/** A host's answer. One that fails with `false` has told the user; a rejection is told here and gives `false` too. */
export async function answerOf<Answer>(action: () => Answer): Promise<Awaited<Answer> | false> {
  try {
    return await action();
  } catch (error) {
    console.warn(`Not done: ${error}`);
    showUnexpectedError();
    return false;
  }
}

/** Whether a host did what it was asked for: any answer but `false` says so, also none. */
export const succeeds = async (action: () => unknown): Promise<boolean> => (await answerOf(action)) !== false;
