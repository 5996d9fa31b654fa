import { createContext, useContext, useEffect } from "react";
import { general$, temp$ } from "../stores";
import { useValue } from "./useValue";

/** The page whose unsent entries are kept; outside of one none are. */
export const KeptPage = createContext<string | undefined>(undefined);

/**
 * Keeps what stands unsent in a form once the session has run out. Where the pages below the sign-in are lost, as
 * by a reload, the form gets it back when the same user opens it again.
 */
export function useKeptEntries<Entries extends object>(
  /** Tells the form from the others of its page; without one nothing is kept. */
  form: string | undefined,
  /** Nothing while all is sent. */
  unsent: Entries | undefined,
  restore: (kept: Entries) => void,
) {
  const page = useContext(KeptPage);
  const hasExpired = useValue(general$.hasExpired) === true;
  const text = hasExpired && unsent ? JSON.stringify(unsent) : undefined;
  const kept$ = page && form ? temp$.unsent[`${page}#${form}`] : undefined;

  useEffect(() => {
    const kept = kept$?.get();
    if (kept) restore(kept as Entries);
  }, []);

  useEffect(() => {
    if (text) kept$?.set(JSON.parse(text));
    else if (kept$?.get()) kept$.delete();
  }, [text]);
}
