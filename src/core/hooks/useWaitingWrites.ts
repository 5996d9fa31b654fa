import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { onQueueChange, queuedBodies } from "../offlineQueue";

/** What is read from the queue of waiting writes, read again whenever that changes. */
export function useQueue<T>(read: () => Promise<T>, initial: T, deps: readonly unknown[] = []): T {
  // What `read` depends on is known to the caller alone.
  "use no memo";
  const [found, setFound] = useState(initial);

  useEffect(() => {
    let latest = 0;
    async function refresh() {
      const run = ++latest;
      const now = await read().catch((error) => {
        console.warn("Waiting writes not read:", error);
        return undefined;
      });
      if (run === latest && now !== undefined) setFound(() => now);
    }
    refresh();
    const unsubscribe = onQueueChange(refresh);
    // Another tab may have sent them.
    const watch = AppState.addEventListener("change", refresh);
    return () => {
      latest++;
      unsubscribe();
      watch.remove();
    };
  }, deps);

  return found;
}

/** The bodies of the user's writes to this address that the server doesn't have yet, newest first. */
export const useWaitingWrites = <Body>(url: string): readonly Body[] =>
  useQueue(() => queuedBodies(url) as Promise<readonly Body[]>, [], [url]);
