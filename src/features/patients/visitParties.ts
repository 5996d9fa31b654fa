import type { Encounter, Organization, Practitioner, PractitionerRole, Resource } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";

const isRole = (resource?: Resource): resource is PractitionerRole =>
  resource?.resourceType === "PractitionerRole";

/** The doctor of a visit and their department, where the server sent them along. */
export function visitParties({ participant = [] }: Encounter) {
  const role = participant.map(({ individual }) => embedded<Resource>(individual)).find(isRole);
  return {
    practitioner: embedded<Practitioner>(role?.practitioner),
    department: embedded<Organization>(role?.organization),
  };
}
