/*
 * Picks the doctors among practitioners by joining them with their roles.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { getReferenceId } from "#/fhir/references";
import { isDoctorRole } from "#/fhir/roles";

/** Those who work as a doctor in at least one of the roles, each once. */
export function facilityDoctors(
  roles: readonly PractitionerRole[] = [],
  practitioners: readonly Practitioner[] = [],
): Practitioner[] {
  const byId = new Map(practitioners.map((practitioner) => [practitioner.id, practitioner]));
  const doctorIds = new Set(
    roles
      .filter((role) => {
        // The title that can make someone a doctor is on the practitioner, so the record is put
        // into the reference before the role is judged.
        const resource = byId.get(getReferenceId(role.practitioner));
        const practitioner: Resolved<Practitioner> = { ...role.practitioner, resource };
        return isDoctorRole({ ...role, practitioner });
      })
      .map(({ practitioner }) => getReferenceId(practitioner)),
  );
  // Follows the order of the practitioners, not of the roles, and skips records without an id.
  return [...byId.values()].filter(({ id }) => id && doctorIds.has(id));
}
