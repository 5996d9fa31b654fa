import type { Dispatch, SetStateAction } from "react";

/** Shows an entry as it was listed, and in full once it was read, unless something else is shown by then. */
export async function openResolved<Entry extends object>(
  entry: Entry,
  read: ((entry: Entry) => Promise<Entry | undefined>) | undefined,
  setShown: Dispatch<SetStateAction<Entry | undefined>>,
) {
  setShown(entry);
  try {
    const full = await read?.(entry);
    if (full) setShown((shown) => (shown === entry ? full : shown));
  } catch {
    // The entry stays as it was listed.
  }
}
