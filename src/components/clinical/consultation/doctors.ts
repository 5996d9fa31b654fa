/*
 * Finds who holds a consultation and where. The first of its doctors is resolved to a role, from
 * the resource embedded in the reference or else from the given options. A practitioner or
 * facility that the role doesn't yield is taken from the consultation's participants and service
 * provider.
 */
import type { PractitionerRole } from "fhir/r4";
import { namedOrganization, namedPractitioner } from "#/components/cards/namedParties";
import { embedded } from "#/components/cards/resolved";
import { type RoleOptions, roleParties } from "#/components/organization/doctor/doctorOptions";
import { type ConsultationEncounter, consultationDoctors } from "#/fhir/consultation";
import { parseReference } from "#/fhir/references";

/** The consultation's doctor and where they work. */
export function consultationDoctor(consultation: ConsultationEncounter, options: RoleOptions = {}) {
  const reference = consultationDoctors(consultation)?.[0];
  const known = embedded<PractitionerRole>(reference);
  // `||` lets an empty id fall through too; with neither source it ends as "".
  const roleId = parseReference(reference)[1] || known?.id || "";
  const role = known ?? options[roleId];
  const parties = roleParties(role);
  return {
    roleId,
    role,
    ...parties,
    practitioner:
      parties.practitioner ??
      namedPractitioner((consultation.participant ?? []).map(({ individual }) => individual)),
    facility: parties.facility ?? namedOrganization(consultation.serviceProvider),
  };
}
