import { useEffect, useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { prepareApp } from "#/core/prepareApp";
import { START_TIME } from "#/platform/startTime";

/** How long the splash is to be seen at least, from the start of the application on. */
const SPLASH_TIME = 2_000;

/** Applies each tenant that the server announces; true from the first one on. */
export function usePrepared(): boolean {
  const tenant = useClient().env?.tenant;
  const [isPrepared, setIsPrepared] = useState(false);

  useEffect(() => {
    if (!tenant) return;
    const delay = setTimeout(
      () => {
        try {
          prepareApp(tenant);
        } catch (error) {
          console.warn("Tenant not applied:", error);
        }
        setIsPrepared(true);
      },
      START_TIME + SPLASH_TIME - Date.now(),
    );
    return () => clearTimeout(delay);
  }, [tenant]);

  return isPrepared;
}
