import { useEffect, useState } from "react";

/** What a download of its own brings, once it is here. After a failure the next mount tries again. */
export function useLoaded<T>(load: () => Promise<T>): T | undefined {
  const [loaded, setLoaded] = useState<{ value: T }>();
  useEffect(() => {
    let isGone = false;
    load().then(
      (value) => !isGone && setLoaded({ value }),
      (error) => console.warn("Not loaded:", error),
    );
    return () => {
      isGone = true;
    };
  }, [load]);
  return loaded?.value;
}
