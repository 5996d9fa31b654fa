import { useMemo } from "react";
import { getExtensionCodes } from "#/fhir/extensions";
import { getUserPermissions } from "#/fhir/profileExtensions";
import { PERMISSIONS } from "#/fhir/roles";
import type { UserProfile } from "#/fhir/userProfile";
import { general$ } from "../stores";
import { useValue } from "./useValue";

/** What the signed-in user may do. The result stays the same record while the profile does. */
export function usePermissions() {
  const profile = useValue(general$.userProfile);
  return useMemo(() => permissionsOf(profile), [profile]);
}

/** The permissions of each role in its order, then the extra ones; each once. */
export function resolvePermissions(roles: readonly string[], extra: readonly string[] = []): string[] {
  return [...new Set([...roles.flatMap((role) => PERMISSIONS[role] ?? []), ...extra])];
}

function permissionsOf(profile: UserProfile | undefined) {
  const roles = getExtensionCodes(profile, "roles");
  const extra = getUserPermissions(profile)?.filter((code) => code !== undefined);
  const permissions = resolvePermissions(roles, extra);
  const granted = new Set(permissions);
  return {
    permissions,
    roles,
    hasPermission: (code: string) => granted.has(code),
    hasAnyPermission: (codes: readonly string[]) => codes.some((code) => granted.has(code)),
    hasAllPermissions: (codes: readonly string[]) => codes.every((code) => granted.has(code)),
    hasRole: (role: string) => roles.includes(role),
  };
}
