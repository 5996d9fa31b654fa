/*
 * Searches for the organizations that are part of the tenant's and offers them as a list and as a
 * map from reference to name. Without a tenant organization nothing is requested and both are
 * empty.
 */
import type { Organization } from "fhir/r4";
import { useMemo } from "react";
import { useQuery } from "#/core/hooks/useQuery";
import { general$ } from "#/core/stores";
import type { OptionsMap } from "#/fhir/display";

type Department = Organization & { id: string; name: string };

/** The departments of the tenant's organization, also as picker options by reference. */
export function useFacilityDepartments() {
  const { data } = useQuery(async (fhirSync) => {
    const partof = general$.tenantSettings.organization.reference.get();
    return partof ? fhirSync.searchResources<Organization>("Organization", { partof }) : [];
  });
  // Keeps the same objects between renders until the data changes.
  return useMemo(() => departmentsOf(data), [data]);
}

function departmentsOf(organizations: readonly Organization[] = []) {
  // An option needs an id for its key and a name for its label.
  const departments = organizations.filter(
    (organization): organization is Department => !!organization.id && !!organization.name,
  );
  const options: OptionsMap = Object.fromEntries(
    departments.map(({ id, name }) => [`Organization/${id}`, name]),
  );
  return { departments, options };
}
