/*
 * Gathers a facility's services and doctors in three steps, each needing the ids found before:
 * departments, then roles and services, then practitioners.
 */
import type { HealthcareService, Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { getReferenceId } from "#/fhir/references";
import type { CanSearch } from "#/services/requestContext";
import { facilityDoctors } from "./facilityDoctors";

const ALL = { _count: 1000 };

/** What a facility and its departments offer, and the doctors who work there. */
export async function readFacilityCare(service: CanSearch, facility: string) {
  const departments = await service.searchResources<Organization>("Organization", { partof: facility });
  // Commas mean "or" in a FHIR search: facility Organization/1 with department d1 gives
  // "Organization/1,Organization/d1".
  const organization = [facility, ...departments.map(({ id }) => `Organization/${id}`)].join(",");
  const [roles, services] = await Promise.all([
    service.searchResources<PractitionerRole>("PractitionerRole", { organization, ...ALL }),
    service.searchResources<HealthcareService>("HealthcareService", { organization, ...ALL }),
  ]);
  // Roles without a practitioner add no id; if none is left, the last search is skipped.
  const ids = roles.flatMap(({ practitioner }) => getReferenceId(practitioner) || []);
  const practitioners = ids.length
    ? await service.searchResources<Practitioner>("Practitioner", { _id: ids.join(","), ...ALL })
    : [];
  return { services, doctors: facilityDoctors(roles, practitioners) };
}
