import { useRef, useState } from "react";
import { succeeds } from "#/components/foundation/succeeds";
import type { UserRecord } from "./userRecord";

/**
 * A working copy of the user. Each change is made to the copy as the one before has left it, and takes hold once
 * the host has stored it.
 */
export function useUserEdits(first: UserRecord, onUpdate?: (user: UserRecord) => unknown) {
  const [user, setUser] = useState(first);
  const latest = useRef(first);
  const changes = useRef<Promise<unknown>>(Promise.resolve());

  function update(change: (user: UserRecord) => UserRecord): Promise<boolean> {
    const stored = changes.current.then(async () => {
      const changed = change(latest.current);
      if (!(await succeeds(() => onUpdate?.(changed)))) return false;
      latest.current = changed;
      setUser(changed);
      return true;
    });
    changes.current = stored;
    return stored;
  }

  return { user, update };
}
