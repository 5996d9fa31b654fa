import type { PractitionerRole } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { type RoleOptions, roleParties } from "#/components/organization/doctor/doctorOptions";
import { type ConsultationEncounter, consultationDoctors } from "#/fhir/consultation";
import { parseReference } from "#/fhir/references";

/** The consultation's doctor. */
export function consultationDoctor(consultation: ConsultationEncounter, options: RoleOptions = {}) {
  const reference = consultationDoctors(consultation)?.[0];
  const known = embedded<PractitionerRole>(reference);
  const roleId = parseReference(reference)[1] || known?.id || "";
  const role = known ?? options[roleId];
  return { roleId, role, ...roleParties(role) };
}
