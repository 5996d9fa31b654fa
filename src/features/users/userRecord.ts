import type { Extension, Organization } from "fhir/r4";
import { staffRole } from "#/components/organization/staffRecord";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { withExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";

/** A user of the platform as an administrator gets them, with the resources behind their references. */
export interface UserRecord extends UserProfile {
  resourceType: "User";
  meta?: { lastUpdated?: string };
}

const flatCodes = (url: string, codes: readonly string[]): Extension[] =>
  codes.map((valueCode) => ({ url, valueCode }));

/** New roles bring the features that go with them; whatever else the record holds stays. */
export const withRoles = (
  user: UserRecord,
  roles: readonly string[],
  features: readonly string[],
): UserRecord => ({
  ...user,
  extension: [
    ...(user.extension ?? []).filter(({ url }) => url !== "roles" && url !== "features"),
    ...flatCodes("roles", roles),
    ...flatCodes("features", features),
  ],
});

export const withPhone = (user: UserRecord, phoneNumber: string): UserRecord => ({
  ...user,
  extension: withExtension(user.extension, { url: "phone-number", valueString: phoneNumber }),
});

/** Moves the user's post to another department. */
export function withDepartment(
  user: UserRecord,
  { id, name }: Pick<Organization, "id" | "name">,
): UserRecord {
  const role = staffRole(user);
  if (!role) return user;
  const resource = {
    ...role,
    organization: { reference: `Organization/${id}`, resource: { resourceType: "Organization", id, name } },
  };
  const reference = user.extension?.find(({ url }) => url === "role")?.valueReference;
  return {
    ...user,
    extension: withExtension(user.extension, {
      url: "role",
      valueReference: { ...reference, resource } as Extension["valueReference"],
    }),
  };
}

/** Specialty and year of birth, which stand in the records behind the user's post. */
export function storedProfile(user: UserProfile): { specialty?: string; birthYear?: string } {
  const role = staffRole(user);
  const specialty = role?.specialty?.[0]?.coding?.find(({ system }) => system === FHIR_SYSTEM.SNOMED_CT);
  return { specialty: specialty?.code, birthYear: role?.practitioner?.resource?.birthDate?.slice(0, 4) };
}
