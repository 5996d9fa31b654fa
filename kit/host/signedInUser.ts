import type { TenantType } from "#/core/tenant";
import type { UserProfile } from "#/fhir/userProfile";
import { USERS } from "#/seed/users";

const ACCOUNTS: Record<TenantType, string> = {
  patient: "user-021",
  ehr: "user-004",
  insurer: "user-020",
  admin: "user-026",
};

/** Whom the screens of a tenant type take for their user: a patient, a doctor, an administrator. */
export function signedInUser(type: TenantType): UserProfile {
  const account = USERS[ACCOUNTS[type]];
  const { id, firstName, lastName, email, roles, features = [], permissions = [] } = account;
  const codes = (url: string, list: readonly string[]) => list.map((valueCode) => ({ url, valueCode }));
  const reference = (url: string, target?: string) =>
    target ? [{ url, valueReference: { reference: target } }] : [];
  return {
    id,
    firstName,
    lastName,
    email,
    extension: [
      { url: "tenant-id", valueString: account.tenantId },
      ...codes("roles", roles),
      ...codes("features", features),
      { url: "permissions", extension: codes("permission", permissions) },
      ...reference("role", account.roleReference),
      ...reference("practitioner", account.practitionerReference),
      ...(account.patientDependents ?? []).map((dependent) => ({
        url: "patient-dependents",
        valueString: JSON.stringify(dependent),
      })),
    ],
  };
}
