/*
 * Reports the browser's own online flag, first at once and then at each online or offline event.
 */
import type { NetworkState } from "./connection";

export const currentConnection = (): NetworkState => ({ isConnected: navigator.onLine });

export function watchConnection(listener: (state: NetworkState) => void): () => void {
  const report = () => listener(currentConnection());
  // The listener runs here before the caller holds the function that unsubscribes.
  report();
  window.addEventListener("online", report);
  window.addEventListener("offline", report);
  return () => {
    window.removeEventListener("online", report);
    window.removeEventListener("offline", report);
  };
}
