import type { Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { parseReference } from "#/fhir/references";
import { isDoctorRole } from "#/fhir/roles";

/** Role id → role. */
export type RoleOptions = Record<string, PractitionerRole>;

/** The practitioner's name stands in the reference where the record doesn't come with it. */
function withPractitioner(role: PractitionerRole): PractitionerRole {
  const { practitioner } = role;
  if (!practitioner?.display || embedded(practitioner)) return role;
  const resource: Practitioner = {
    resourceType: "Practitioner",
    id: parseReference(practitioner)[1],
    name: [{ given: [practitioner.display] }],
  };
  return { ...role, practitioner: { ...practitioner, resource } as typeof practitioner };
}

/** The doctors among the roles, each person once. */
export function doctorOptions(roles: readonly PractitionerRole[]): RoleOptions {
  const persons = new Set<string>();
  const options: RoleOptions = {};
  for (const role of roles.filter(isDoctorRole)) {
    const person = role.practitioner?.reference || role.id;
    if (!role.id || !person || persons.has(person)) continue;
    persons.add(person);
    options[role.id] = withPractitioner(role);
  }
  return options;
}

/** What the references of a role lead to, as far as their records came with them. */
export function roleParties(role?: PractitionerRole) {
  const department = embedded<Organization>(role?.organization);
  return {
    practitioner: embedded<Practitioner>(role?.practitioner),
    department,
    facility: embedded<Organization>(department?.partOf),
  };
}
