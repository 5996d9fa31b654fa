import NetInfo from "@react-native-community/netinfo";

export interface NetworkState {
  isConnected: boolean;
  /** Absent while it isn't known yet. */
  isInternetReachable?: boolean;
}

/** What can be said at once; the device itself answers a moment later through `watchConnection`. */
export const currentConnection = (): NetworkState => ({ isConnected: true });

export function watchConnection(listener: (state: NetworkState) => void): () => void {
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({ isConnected: isConnected ?? true, isInternetReachable: isInternetReachable ?? undefined }),
  );
}
