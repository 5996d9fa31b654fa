import { useEffect, useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { prepareApp } from "#/core/prepareApp";

/** Applies each tenant that the server announces; true from the first one on. */
export function usePrepared(): boolean {
  const tenant = useClient().env?.tenant;
  const [isPrepared, setIsPrepared] = useState(false);

  useEffect(() => {
    if (!tenant) return;
    try {
      prepareApp(tenant);
    } catch (error) {
      console.warn("Tenant not applied:", error);
    }
    setIsPrepared(true);
  }, [tenant]);

  return isPrepared;
}
