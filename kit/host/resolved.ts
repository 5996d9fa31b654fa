import type {
  Appointment,
  Encounter,
  FhirResource,
  Organization,
  PractitionerRole,
  Reference,
} from "fhir/r4";
import { parseReference } from "#/fhir/references";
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

/** A role comes with the records behind it, any other record by itself. */
function resolvedParty<Ref extends Reference | undefined>(reference: Ref) {
  const record = recordBehind(reference);
  return resolved(reference, record?.resourceType === "PractitionerRole" ? resolvedRole(record) : record);
}

/** An appointment with its patient and its doctor. */
export const resolvedAppointment = (appointment: Appointment): Appointment => ({
  ...appointment,
  participant: appointment.participant.map((one) => ({ ...one, actor: resolvedParty(one.actor) })),
});

/** A consultation with its patient, its doctor and the answers to its health templates. */
export const resolvedConsultation = (consultation: Encounter): Encounter => ({
  ...consultation,
  subject: resolved(consultation.subject),
  participant: consultation.participant?.map((one) => ({
    ...one,
    individual: resolvedParty(one.individual),
  })),
  extension: consultation.extension?.map((one) =>
    one.valueReference ? { ...one, valueReference: resolved(one.valueReference) } : one,
  ),
});

/** An order or anything else with all records that it names. */
export const resolvedRecord = <Item extends FhirResource>(record: Item): Item =>
  JSON.parse(JSON.stringify(record), (_name, value) =>
    typeof value?.reference === "string" && !value.resource ? resolvedParty(value) : value,
  );
