const LONGEST = 10 * 60_000;
/** The return to the application may be told only after the errand's own answer. */
const LATE_RETURN = 1000;

let errand: { sentAt: number; returns: number } | undefined;

/**
 * Runs what takes the user out of the application on its own behalf: a chooser, the camera, a permission question.
 * From some of these they come back more than once.
 */
export async function onErrand<T>(run: () => Promise<T>, returns = 1): Promise<T> {
  const own = { sentAt: Date.now(), returns };
  errand = own;
  try {
    return await run();
  } finally {
    setTimeout(() => {
      if (errand === own) errand = undefined;
    }, LATE_RETURN);
  }
}

/** Whether the user comes back from such an errand. */
export function isBackFromErrand(): boolean {
  if (!errand || errand.returns === 0 || Date.now() - errand.sentAt >= LONGEST) return false;
  errand.returns -= 1;
  return true;
}
