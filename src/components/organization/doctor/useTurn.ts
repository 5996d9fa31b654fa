import { useEffect, useState } from "react";

const PATIENCE = 3_000;

/**
 * Whether to draw what stands below something that is still on its way, and would push it aside. On a slow line it
 * doesn't wait for long, and once it is drawn it stays.
 */
export function useTurn(isAboveDrawn: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(false);

  useEffect(() => {
    if (isAboveDrawn) return setHasTurn(true);
    const timer = setTimeout(() => setHasTurn(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isAboveDrawn]);

  return hasTurn;
}
