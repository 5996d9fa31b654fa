import { type Href, useRouter } from "expo-router";
import { useEffect, useRef } from "react";

/** Leads from a page to what was stored there, unless the user has left it while waiting for the answer. */
export function useLeadOn() {
  const { push } = useRouter();
  const isHere = useRef(false);

  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  return (path: Href) => {
    if (isHere.current) push(path);
  };
}
