import { createContext, useContext, useState } from "react";

/** True around pages that stay as they are behind the PIN, where nobody may see or reach them. */
export const ArePagesConcealed = createContext(false);

/** A window that would open meanwhile waits, so that it can't lie over the PIN; an open one stays. */
export function useWindowShown(show: boolean): boolean {
  const isConcealed = useContext(ArePagesConcealed);
  const [isShown, setIsShown] = useState(false);
  const next = show && (isShown || !isConcealed);
  if (next !== isShown) setIsShown(next);
  return next;
}
