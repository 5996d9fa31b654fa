import { useLayoutEffect } from "react";
import { useAppLayout } from "./layoutContext";

/** Hides what the shell shows of the user's records for as long as the calling screen asks for the PIN. */
export function useLockedShell() {
  const { setIsLocked } = useAppLayout();

  useLayoutEffect(() => {
    setIsLocked(true);
    return () => setIsLocked(false);
  }, [setIsLocked]);
}
