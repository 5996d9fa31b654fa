import { pathTo } from "./pathTo";
import type { TenantType } from "./tenant";

/** First host labels that name an application, not a tenant. */
const SHARED_HOSTS = ["", "patient", "ehr", "insurer", "admin", "localhost"];

/** Where a tenant's environment is asked for by the host that shows its portal, if that has a host of its own. */
export function environmentPathOfHost(host = ""): string | undefined {
  const [label] = host.toLowerCase().split(".");
  return SHARED_HOSTS.includes(label) ? undefined : pathTo`env/by-host/${host}`;
}

export const environmentPathOf = (tenantId: string, type: TenantType) => pathTo`env/${tenantId}?type=${type}`;
