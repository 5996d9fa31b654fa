import type { Encounter, Organization, PractitionerRole, Reference } from "fhir/r4";
import { parseReference } from "#/fhir/helpers";
import { allRecords } from "./memory";

const recordBehind = (reference?: Reference) => {
  const [type, id] = parseReference(reference);
  return allRecords().find((record) => record.resourceType === type && record.id === id);
};

/** The reference with its record, as the server answers it. */
export const resolved = <Ref extends Reference | undefined>(
  reference: Ref,
  resource = recordBehind(reference),
) => reference && { ...reference, ...(resource && { resource }) };

export function resolvedRole(role: PractitionerRole): PractitionerRole {
  const department = recordBehind(role.organization) as Organization | undefined;
  return {
    ...role,
    practitioner: resolved(role.practitioner),
    organization: resolved(
      role.organization,
      department && { ...department, partOf: resolved(department.partOf) },
    ),
  };
}

/** A consultation with its patient and its doctor. */
export function resolvedConsultation(consultation: Encounter): Encounter {
  return {
    ...consultation,
    subject: resolved(consultation.subject),
    participant: consultation.participant?.map((participant) => {
      const role = recordBehind(participant.individual);
      const isRole = role?.resourceType === "PractitionerRole";
      return {
        ...participant,
        individual: resolved(participant.individual, isRole ? resolvedRole(role) : role),
      };
    }),
  };
}
