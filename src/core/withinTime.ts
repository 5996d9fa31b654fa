/** Breaks a request off that takes too long. */
export async function withinTime<T>(time: number, send: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), time);
  try {
    return await send(abort.signal);
  } finally {
    clearTimeout(timer);
  }
}
