import { useState } from "react";
import { useQuery } from "#/core/hooks/useQuery";
import { recordText } from "./recordText";

/** The selected record read in full, once for each of its versions; the record as listed until then. */
export function useRecordDetail<Item extends object>(
  data: readonly Item[],
  selectedIndex: number,
  onRead?: (item: Item) => unknown,
): Item | undefined {
  const [details, setDetails] = useState<ReadonlyMap<string, Item>>(new Map());
  const record: Item | undefined = data[selectedIndex];

  // A failed read leaves the record as listed, and selecting it again reads again.
  useQuery(async () => {
    if (!record || !onRead || details.has(recordText(record))) return;
    const detail = (await onRead(record)) as Item | undefined;
    if (detail) setDetails((known) => new Map(known).set(recordText(record), detail));
  }, [data, selectedIndex]);

  return record && (details.get(recordText(record)) ?? record);
}
