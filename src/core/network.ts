/*
 * Holds the connection state in an observable, which begins with the state at load and follows the
 * platform's reports between start and stop.
 */
import { currentConnection, type NetworkState, watchConnection } from "#/platform/connection";
import { observable } from "./observable";

export type { NetworkState };

export const network$ = observable<NetworkState>(currentConnection());

let stopWatching: (() => void) | undefined;

export function startNetworkMonitoring(): void {
  // A second start keeps the running watch instead of adding another.
  stopWatching ??= watchConnection((state) => {
    const known = network$.get();
    // A report that changes neither field is dropped, since a new object alone would call the
    // listeners.
    const isNews =
      state.isConnected !== known.isConnected || state.isInternetReachable !== known.isInternetReachable;
    if (isNews) network$.set(state);
  });
}

export function stopNetworkMonitoring(): void {
  stopWatching?.();
  // Cleared so that a later start watches again.
  stopWatching = undefined;
}

/** An unknown reachability counts as reachable. */
export const isReachable = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected && isInternetReachable !== false;

export const isOnline = (): boolean => isReachable(network$.get());

export function onNetworkChange(callback: (state: NetworkState) => void): () => void {
  return network$.onChange(({ value }) => callback(value));
}
