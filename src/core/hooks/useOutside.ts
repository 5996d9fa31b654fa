import { createContext, useCallback, useContext, useSyncExternalStore } from "react";

/** Another one each time the user turns to a page that was hidden behind a tab. */
export const PageTurnContext = createContext(0);

/**
 * What is held outside of the components; redraws them when it changes. React doesn't tell a hidden page of changes, and
 * compares anew only what is read by another function: there is one for each turn to the page.
 */
export function useOutside<T>(subscribe: (listener: () => void) => () => void, read: () => T): T {
  "use no memo";
  const turn = useContext(PageTurnContext);
  const look = useCallback(() => read(), [read, turn]);
  return useSyncExternalStore(subscribe, look, look);
}
