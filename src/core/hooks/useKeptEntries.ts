import { createContext, useContext, useEffect } from "react";
import { temp$ } from "../stores";

/** The page whose unsent entries are kept; outside of one none are. */
export const KeptPage = createContext<string | undefined>(undefined);

interface Kept<Entries> {
  entries: Entries;
  over?: string;
}

/**
 * Keeps what stands unsent in a form. Where its page is left or reloaded, the form gets it back when the same user
 * opens it again.
 */
export function useKeptEntries<Entries extends object>(
  /** Tells the form from the others of its page; without one nothing is kept. */
  form: string | undefined,
  /** Nothing while all is sent. */
  unsent: Entries | undefined,
  restore: (entries: Entries) => void,
  /** What the entries are to replace: they never come back over anything else. */
  source?: unknown,
) {
  const page = useContext(KeptPage);
  const over = JSON.stringify(source);
  const text = unsent && JSON.stringify({ entries: unsent, over } satisfies Kept<Entries>);
  const kept$ = page && form ? temp$.unsent[`${page}#${form}`] : undefined;

  useEffect(() => {
    const kept = kept$?.get() as Kept<Entries> | undefined;
    if (kept && kept.over === over) restore(kept.entries);
  }, [over]);

  useEffect(() => {
    if (text) kept$?.set(JSON.parse(text));
    else if (kept$?.get()) kept$.delete();
  }, [text]);

  /** Gives up what is kept: to be called before the form is removed with what was typed in it. */
  return () => kept$?.delete();
}
