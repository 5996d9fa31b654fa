/** Leaves the connection to the person who has just opened the page. */
const QUIET_TIME = 10_000;

/** Runs what can wait, some time after the start and when nothing else is going on. */
export function whenQuiet(task: () => void): void {
  setTimeout(() => {
    // Not every browser tells when it is idle.
    if ("requestIdleCallback" in window) window.requestIdleCallback(task, { timeout: 60_000 });
    else task();
  }, QUIET_TIME);
}
