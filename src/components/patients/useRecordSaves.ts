import { useLayoutEffect, useRef } from "react";
import { answerOf } from "#/components/foundation/succeeds";
import { takeTurns } from "#/platform/turns";

type Stored = { resourceType: string; id?: string };

const isRecord = (answer: unknown): answer is Stored =>
  typeof answer === "object" && answer !== null && "resourceType" in answer;

/**
 * Saves the changes of one record one after another, each with those saved before it: its parts are edited side by
 * side, and every save sends all of it. `send` answers as hosts do, with the saved record if it has one.
 * It also gets the record without this save's changes, for hosts that store the changes alone.
 */
export function useRecordSaves<Item extends Stored>(
  record: Item,
  send: (edited: Item, before: Item) => unknown,
) {
  const latest = useRef(record);
  useLayoutEffect(() => {
    latest.current = record;
  }, [record]);

  /** Gets the change, to be made to the record as it stands when its turn comes, and tells whether it was saved. */
  return (edit: (record: Item) => Item): Promise<boolean> =>
    takeTurns(`${record.resourceType}/${record.id}`, async () => {
      const before = latest.current;
      const edited = edit(before);
      const answer = await answerOf(() => send(edited, before));
      if (answer === false) return false;
      latest.current = isRecord(answer) ? (answer as Item) : edited;
      return true;
    });
}
