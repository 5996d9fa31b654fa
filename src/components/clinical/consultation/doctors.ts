import type { Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { type RoleOptions, roleParties } from "#/components/organization/doctor/doctorOptions";
import { type ConsultationEncounter, consultationDoctors } from "#/fhir/consultation";
import { parseReference } from "#/fhir/references";

/** The consultation's doctor and where they work. */
export function consultationDoctor(consultation: ConsultationEncounter, options: RoleOptions = {}) {
  const reference = consultationDoctors(consultation)?.[0];
  const known = embedded<PractitionerRole>(reference);
  const roleId = parseReference(reference)[1] || known?.id || "";
  const role = known ?? options[roleId];
  const parties = roleParties(role);
  return {
    roleId,
    role,
    ...parties,
    practitioner: parties.practitioner ?? namedPractitioner(consultation),
    facility: parties.facility ?? namedFacility(consultation.serviceProvider),
  };
}

/** Other systems name the person, not the role, and some of them in words alone. */
function namedPractitioner({ participant = [] }: ConsultationEncounter): Practitioner | undefined {
  for (const { individual } of participant) {
    const person = embedded<Practitioner>(individual);
    if (person?.resourceType === "Practitioner") return person;
    const [type] = parseReference(individual);
    const isPatientsSide = type === "RelatedPerson" || individual?.type === "RelatedPerson";
    if (individual?.display && !isPatientsSide) {
      return { resourceType: "Practitioner", name: [{ text: individual.display }] };
    }
  }
  return undefined;
}

function namedFacility(provider?: Reference): Organization | undefined {
  const name = provider?.display;
  return embedded<Organization>(provider) ?? (name ? { resourceType: "Organization", name } : undefined);
}
