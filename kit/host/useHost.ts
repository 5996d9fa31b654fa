import { useSyncExternalStore } from "react";
import { fetch } from "#/services/fetch";
import { allRecords, dropRecord, type Kind, keepRecord, type RecordOf, subscribeRecords } from "./memory";
import { answerLater } from "./pace";

/**
 * What a page would give its screen: the demo records of a kind, and callbacks that change them. They answer with
 * the stored record or, after a failure, with a toast and `false`.
 */
export function useHost<Type extends Kind>(type: Type) {
  const records = useSyncExternalStore(subscribeRecords, allRecords);
  const keep = (item: RecordOf<Type>) => fetch(() => answerLater(() => keepRecord(item)));
  return {
    data: records.filter((record): record is RecordOf<Type> => record.resourceType === type),
    onAdd: keep,
    onUpdate: keep,
    onSave: keep,
    onDelete: (item: RecordOf<Type>) =>
      fetch(() =>
        answerLater(() => {
          dropRecord(item);
          return true;
        }),
      ),
  };
}
