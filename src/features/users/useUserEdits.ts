import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { useResettingState } from "#/core/hooks/useResettingState";
import type { UserRecord } from "./userRecord";

/** The user as last stored, also where the host doesn't hand in the changed one. */
export function useUserEdits(given: UserRecord, onUpdate?: (user: UserRecord) => unknown) {
  const [user, setUser] = useResettingState(given);
  const update = useRecordSaves(user, async (changed) => {
    const answer = await onUpdate?.(changed);
    if (answer !== false) setUser(changed);
    return answer;
  });
  return { user, update };
}
