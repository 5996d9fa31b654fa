import { createContext, useContext, useEffect } from "react";

/** Tells the dialog around that something is being saved in it; gives what ends that. */
export const SavingContext = createContext<(() => () => void) | undefined>(undefined);

/** Keeps the dialog around open while something is being saved. */
export function useHeldDialog(isSaving: boolean) {
  const hold = useContext(SavingContext);
  useEffect(() => (isSaving ? hold?.() : undefined), [isSaving, hold]);
}
