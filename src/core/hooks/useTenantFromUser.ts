/*
 * Loads the tenant named in the user's profile, or the fallback where it names none, now and at
 * each later profile change; with neither, nothing is loaded.
 */
import { useEffect } from "react";
import { useClient } from "#/core/ClientProvider";
import { getUserTenantId } from "#/fhir/profileExtensions";
import { general$ } from "../stores";

/** Makes the whole application follow the tenant of the signed-in user. */
export function useTenantFromUser(fallbackTenantId?: string) {
  const { client } = useClient();

  useEffect(() => {
    const loadUserTenant = () => {
      const tenantId = getUserTenantId(general$.userProfile.get()) || fallbackTenantId;
      if (tenantId) void client?.loadTenant(tenantId);
    };
    // The profile may already be in the store, and no change would then report it.
    loadUserTenant();
    return general$.userProfile.onChange(loadUserTenant);
  }, [client, fallbackTenantId]);
}
