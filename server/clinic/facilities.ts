import type { Organization, PractitionerRole } from "fhir/r4";
import { idOf } from "../fhir/references";
import type { ResourceOf, Storage } from "../storage";
import { TENANTS } from "./tenants";

export const hasType = (organization: Organization, code: string) =>
  organization.type?.some(({ coding }) => coding?.some((entry) => entry.code === code)) ?? false;

/** The places that offer care, without their departments. */
export const facilitiesIn = (storage: Storage) =>
  storage
    .list("Organization")
    .filter((organization) => !organization.partOf && hasType(organization, "prov"));

/** A facility that uses the system has a tenant of its own; the others go by their record's id. */
export const tenantIdOf = ({ id }: { id: string }) =>
  Object.keys(TENANTS).find((tenant) => TENANTS[tenant].organization?.reference === `Organization/${id}`) ??
  id;

/** The facility whose department, or its own, the role belongs to. */
export function facilityOfRole(storage: Storage, role: PractitionerRole | undefined) {
  let facility: ResourceOf<"Organization"> | undefined;
  let id = idOf(role?.organization?.reference);
  for (const seen = new Set<string>(); id && !seen.has(id); id = idOf(facility?.partOf?.reference)) {
    seen.add(id);
    facility = storage.read("Organization", id) ?? facility;
  }
  return facility;
}
