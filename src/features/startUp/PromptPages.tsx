import { SuspenseFallbackContext } from "expo-router/build/Route";
import { type PropsWithChildren, useEffect, useState } from "react";
import { onPageArrival } from "#/platform/appParts";
import { SuspenseFallback } from "./SuspenseFallback";

/** The same each time, under an identity of its own. */
const newFallback = () => () => <SuspenseFallback />;

/**
 * Shows a page as soon as its file is there. Left alone React keeps up a fallback for 300 ms, and only then would the
 * page ask for its data; a route that gets another fallback is drawn at once.
 */
export function PromptPages({ children }: PropsWithChildren) {
  const [fallback, setFallback] = useState(newFallback);
  useEffect(() => onPageArrival(() => setFallback(newFallback)), []);
  return <SuspenseFallbackContext value={fallback}>{children}</SuspenseFallbackContext>;
}
