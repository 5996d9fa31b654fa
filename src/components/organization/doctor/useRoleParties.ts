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
      const [doctor, department] = await Promise.all([
        read<Practitioner>(practitioner),
        read<Organization>(organization),
      ]);
      if (!department?.partOf?.reference) return undefined;
      const [provider, [location]] = await Promise.all([
        read<Organization>(department.partOf),
        service.searchResources<Location>("Location", { organization: department.partOf.reference }),
      ]);
      return { doctor, department, provider, location };
    },
    [practitioner?.reference, organization?.reference],
  );
  return data;
}
