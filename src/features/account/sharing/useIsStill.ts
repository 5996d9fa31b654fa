import { useEffect, useState } from "react";

const PAUSE = 700;

/**
 * False for a moment after `places` changed: a press that was meant for what stood there before must not reach what
 * has taken its place. Nothing stood there before the first places.
 */
export function useIsStill(places: string | undefined): boolean {
  const [seen, setSeen] = useState(places);

  useEffect(() => {
    if (seen === places) return;
    const pause = setTimeout(() => setSeen(places), seen === undefined ? 0 : PAUSE);
    return () => clearTimeout(pause);
  }, [seen, places]);

  return seen === undefined || seen === places;
}
