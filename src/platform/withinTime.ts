/** After so long a request is taken for lost. */
export const LONGEST_SILENCE = 60_000;
/** Long enough for photos over a slow connection. */
export const SENDING_PATIENCE = 300_000;
const LARGE = 100_000;

export const isLarge = (text = "") => text.length > LARGE;

/** How long a request may take that brings this text: a slow line takes a character a millisecond. */
export const patienceFor = (text = "", patience = LONGEST_SILENCE) =>
  isLarge(text) ? SENDING_PATIENCE : Math.max(patience, text.length);

/** Breaks a request off that takes too long, or that its sender gives up. */
export function withinTime<T>(
  time: number,
  send: (signal: AbortSignal) => Promise<T>,
  givenUp?: AbortSignal,
): Promise<T> {
  const abort = new AbortController();
  const breakOff = () => abort.abort();
  if (givenUp?.aborted) breakOff();
  givenUp?.addEventListener("abort", breakOff);
  return new Promise<T>((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error("The server stays silent"));
      breakOff();
    }, time);
    const end = () => {
      clearTimeout(timer);
      givenUp?.removeEventListener("abort", breakOff);
    };
    send(abort.signal).finally(end).then(resolve, reject);
  });
}
