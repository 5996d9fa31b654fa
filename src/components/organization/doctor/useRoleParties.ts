import type { Location, Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";

/** Who stands behind a role: the doctor, the department, its provider and the provider's location. */
export function useRoleParties({ practitioner, organization }: PractitionerRole) {
  const { resolveReference } = useClient();
  const { data } = useQuery(
    async (service) => {
      if (!practitioner?.reference || !organization?.reference) return undefined;
      const read = async <T>(reference: Reference) =>
        (await resolveReference({ ...reference })).resource as T | undefined;
      const [doctor, employer] = await Promise.all([
        read<Practitioner>(practitioner),
        read<Organization>(organization),
      ]);
      // Not everybody works in a department.
      const department = employer?.partOf?.reference ? employer : undefined;
      const facility = department?.partOf ?? organization;
      const [provider, [location]] = await Promise.all([
        department ? read<Organization>(facility) : employer,
        // The names are worth showing without the opening hours.
        service
          .searchResources<Location>("Location", { organization: `${facility.reference}` })
          .catch(() => []),
      ]);
      return { doctor, department, provider, location };
    },
    [practitioner?.reference, organization?.reference],
  );
  return data;
}
