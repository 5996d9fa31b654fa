import { useEffect, useState } from "react";
import { START_TIME } from "#/platform/startTime";

/** How long the splash is to be seen at least, from the start of the application on. */
const SPLASH_TIME = 2_000;

/** Whether the splash has been up for long enough. */
export function useSplashSeen(): boolean {
  const [isSeen, setIsSeen] = useState(false);

  useEffect(() => {
    // A phone may set its clock back while the application starts.
    const rest = Math.min(START_TIME + SPLASH_TIME - Date.now(), SPLASH_TIME);
    const timer = setTimeout(() => setIsSeen(true), rest);
    return () => clearTimeout(timer);
  }, []);

  return isSeen;
}
