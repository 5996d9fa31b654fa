import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { type CalendarEntry, isSlot } from "./calendarEntry";

/**
 * Sends a change of an agenda's entry after those that are still being stored, and made to what they left. Gives what
 * the host answered, `false` after a failure.
 */
export function useEntryChange<Entry extends CalendarEntry>(
  entry: Entry,
  onSave: (changed: Entry) => unknown,
) {
  const write = useRecordSaves(entry, onSave);
  return async (edit: (latest: Entry) => Entry): Promise<unknown> => {
    let answer: unknown;
    const isDone = await write(
      // The parts of a free time share its id.
      (latest) => edit(isSlot(entry) ? entry : latest),
      {
        by: async (changed) => {
          answer = await onSave(changed);
          return answer;
        },
      },
    );
    return isDone && answer;
  };
}
