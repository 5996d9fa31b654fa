import { createContext, useContext, useSyncExternalStore } from "react";

/** Another one each time the user turns to a page that was hidden behind a tab. */
export const PageTurnContext = createContext(0);

/**
 * What is held outside of the components; redraws them when it changes. React doesn't tell a hidden page of changes, so
 * the page is drawn anew when it comes back.
 */
export function useOutside<T>(subscribe: (listener: () => void) => () => void, read: () => T): T {
  useContext(PageTurnContext);
  return useSyncExternalStore(subscribe, read, read);
}
