/*
 * Reads the queued writes at mount, at each queue change and at each change of the application's
 * state, and starts afresh when the user changes.
 */
import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { queuedWrites } from "../offlineQueue";
import { onQueueChange, type QueuedMutation } from "../storedWrites";
import { general$ } from "../stores";
import { useValue } from "./useValue";

/** The user's writes that the server doesn't have yet, newest first. */
export function useWaitingWrites(): readonly QueuedMutation[] {
  const userId = useValue(general$.userProfile.id);
  const [writes, setWrites] = useState<readonly QueuedMutation[]>([]);

  useEffect(() => {
    let latest = 0;
    async function refresh() {
      const run = ++latest;
      const found = await queuedWrites().catch((error) => {
        console.warn("Waiting writes not read:", error);
        return undefined;
      });
      // Refreshes can overlap, so only the newest may set the list. After a failed read the former
      // list stays.
      if (run === latest && found) setWrites(found);
    }
    refresh();
    const unsubscribe = onQueueChange(refresh);
    // Another tab may have sent them.
    const watch = AppState.addEventListener("change", refresh);
    return () => {
      // Makes a read still under way outdated, so it can't put the former user's writes back after
      // the list is emptied.
      latest++;
      unsubscribe();
      watch.remove();
      setWrites([]);
    };
  }, [userId]);

  return writes;
}
