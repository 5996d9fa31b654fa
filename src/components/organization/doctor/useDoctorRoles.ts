import type { Organization, PractitionerRole } from "fhir/r4";
import type { ResolvedRole } from "#/components/appointments/slotSelection";
import type { Resolved } from "#/components/cards/resolved";
import { type ClientContext, useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { appointmentsService } from "#/services/appointmentsService";

type Resolve = ClientContext["resolveReference"];

/** A doctor's roles, those given or else all, with the department and the facility of each once they are read. */
export function useDoctorRoles(doctorId: string, given: readonly PractitionerRole[] = []) {
  const { resolveReference } = useClient();
  const isGiven = given.length > 0;
  const found = useQuery(
    async (service) => (isGiven ? undefined : appointmentsService.getDoctorRoles(service)(doctorId)),
    [doctorId, isGiven],
  );
  const roles = isGiven ? given : found.data;
  const placed = useQuery(
    async () =>
      roles && {
        of: roles,
        roles: await Promise.all(roles.map((role) => withPlace(role, resolveReference))),
      },
    [roles],
  );
  const isPlaced = placed.data?.of === roles;
  return { ...found, data: (isPlaced ? placed.data?.roles : roles) as ResolvedRole[] | undefined };
}

async function withPlace(role: ResolvedRole | PractitionerRole, resolve: Resolve) {
  const { organization } = role as ResolvedRole;
  if (!organization?.reference || organization.resource) return role;
  // What is read is written into the reference, which here belongs to somebody else.
  const read = (await resolve({ ...organization })) as Resolved<Organization>;
  if (!read.resource) return role;
  const { partOf } = read.resource;
  return {
    ...role,
    organization: {
      ...read,
      resource: { ...read.resource, partOf: partOf && (await resolve({ ...partOf })) },
    },
  };
}
