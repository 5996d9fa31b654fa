import type { Encounter, PractitionerRole, Resource } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { roleParties } from "#/components/organization/doctor/doctorOptions";

const isRole = (resource?: Resource): resource is PractitionerRole =>
  resource?.resourceType === "PractitionerRole";

/** The doctor of a visit and their department, where the server sent them along. */
export const visitParties = ({ participant = [] }: Encounter) =>
  roleParties(participant.map(({ individual }) => embedded<Resource>(individual)).find(isRole));
