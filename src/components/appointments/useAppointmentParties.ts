import type { Appointment, Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import { namedPractitioner } from "#/components/cards/namedParties";
import type { Resolved } from "#/components/cards/resolved";
import { useQuery } from "#/core/hooks/useQuery";
import { parseReference } from "#/fhir/references";

interface Referenced<T> {
  resource?: T;
  /** There is none, or it can't be read. */
  isAbsent?: boolean;
}

/** The record that came with a reference, else the one that is read for it. */
function useReferenced<T extends Practitioner | PractitionerRole | Organization>(
  type: T["resourceType"],
  reference: Reference | undefined,
): Referenced<T> {
  const embedded = (reference as Resolved<T> | undefined)?.resource;
  const [, id] = parseReference(reference);
  const { data, error } = useQuery(
    async (fhirSync) => (embedded || !id ? undefined : fhirSync.readResource<T>(type, id)),
    [embedded, id],
  );
  if (embedded) return { resource: embedded };
  if (!id) return { isAbsent: true };
  return data?.id === id ? { resource: data } : { isAbsent: error !== undefined };
}

const isEmbedded = (reference?: Resolved<object>) => Number(Boolean(reference?.resource));
const embeddedFirst = (a?: Reference, b?: Reference) => isEmbedded(b) - isEmbedded(a);

/** Who sees the patient, and where. Only what doesn't stand in the appointment itself is read. */
export function useAppointmentParties(appointment: Appointment) {
  const referenceTo = (type: string) =>
    appointment.participant.find(({ actor }) => parseReference(actor)[0] === type)?.actor;
  const role = useReferenced<PractitionerRole>("PractitionerRole", referenceTo("PractitionerRole"));
  const practitioner = useReferenced<Practitioner>(
    "Practitioner",
    // One that came along needs no reading.
    [referenceTo("Practitioner"), role.resource?.practitioner].filter(Boolean).sort(embeddedFirst)[0],
  );
  const organization = useReferenced<Organization>("Organization", role.resource?.organization);
  return {
    practitioner:
      practitioner.resource ?? namedPractitioner(appointment.participant.map(({ actor }) => actor)),
    isWithoutPractitioner: practitioner.isAbsent && (role.isAbsent || role.resource !== undefined),
    organization: organization.resource,
  };
}
