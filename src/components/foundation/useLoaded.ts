import { useEffect, useState } from "react";

/** The loader itself has tried for a while before it gives up. */
const RETRY_PAUSE = 10_000;

/** What a download of its own brings, once it is here. After a failure it is asked for again, as long as it is needed. */
export function useLoaded<T>(load: () => Promise<T>): T | undefined {
  const [loaded, setLoaded] = useState<{ value: T }>();
  useEffect(() => {
    let isGone = false;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const ask = () =>
      load().then(
        (value) => !isGone && setLoaded({ value }),
        (error) => {
          console.warn("Not loaded:", error);
          if (!isGone) retry = setTimeout(ask, RETRY_PAUSE);
        },
      );
    ask();
    return () => {
      isGone = true;
      clearTimeout(retry);
    };
  }, [load]);
  return loaded?.value;
}
