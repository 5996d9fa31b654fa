/** Does the task once and keeps its outcome; after a failure the next call tries again. */
export function once<T>(task: () => Promise<T>): () => Promise<T> {
  let outcome: Promise<T> | undefined;
  return () => {
    outcome ??= task().catch((error) => {
      outcome = undefined;
      throw error;
    });
    return outcome;
  };
}
