import { useCallback, useSyncExternalStore } from "react";

/**
 * What is held outside of the components; redraws them when it changes. React by itself misses what changed while a
 * page was hidden, so each subscription begins with a look.
 */
export function useOutside<T>(subscribe: (listener: () => void) => () => void, read: () => T): T {
  const follow = useCallback(
    (listener: () => void) => {
      const stop = subscribe(listener);
      listener();
      return stop;
    },
    [subscribe],
  );
  return useSyncExternalStore(follow, read, read);
}
