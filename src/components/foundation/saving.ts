import { createContext, useContext, useEffect } from "react";

/** Tells the dialog around that it, or one card in it, is being saved; gives what ends that. */
export const SavingContext = createContext<((isWhole: boolean) => () => void) | undefined>(undefined);

/** The dialog around closes once it is stored, so that what is typed by then would be lost. */
export const IsSubmittedContext = createContext(false);

/** Keeps the dialog around open, and as it was sent unless only a card in it is being saved. */
export function useHeldDialog(isSaving: boolean, isWhole = true) {
  const hold = useContext(SavingContext);
  useEffect(() => (isSaving ? hold?.(isWhole) : undefined), [isSaving, isWhole, hold]);
}
