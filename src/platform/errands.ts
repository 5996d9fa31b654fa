const LONGEST = 10 * 60_000;
/** The return to the application may be told only after the errand's own answer. */
const LATE_RETURN = 1000;

let sentAt: number | undefined;

/** Runs what takes the user out of the application on its own behalf: a chooser, the camera, a permission question. */
export async function onErrand<T>(run: () => Promise<T>): Promise<T> {
  const start = Date.now();
  sentAt = start;
  try {
    return await run();
  } finally {
    setTimeout(() => {
      if (sentAt === start) sentAt = undefined;
    }, LATE_RETURN);
  }
}

/** Whether the user comes back from such an errand; each one counts for a single return. */
export function isBackFromErrand(): boolean {
  const isBack = sentAt !== undefined && Date.now() - sentAt < LONGEST;
  sentAt = undefined;
  return isBack;
}
