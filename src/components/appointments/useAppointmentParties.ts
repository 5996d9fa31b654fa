import type { Appointment, Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { useQuery } from "#/core/hooks/useQuery";
import { parseReference } from "#/fhir/references";

/** The record that came with a reference, else the one that is read for it. */
function useReferenced<T extends Practitioner | PractitionerRole | Organization>(
  type: T["resourceType"],
  reference: Reference | undefined,
): T | undefined {
  const embedded = (reference as Resolved<T> | undefined)?.resource;
  const [, id] = parseReference(reference);
  const { data } = useQuery(
    async (fhirSync) => (embedded || !id ? undefined : fhirSync.readResource<T>(type, id)),
    [embedded, id],
  );
  if (embedded) return embedded;
  return data?.id === id ? data : undefined;
}

const isEmbedded = (reference?: Resolved<object>) => Number(Boolean(reference?.resource));
const embeddedFirst = (a?: Reference, b?: Reference) => isEmbedded(b) - isEmbedded(a);

/** Who sees the patient, and where. Only what doesn't stand in the appointment itself is read. */
export function useAppointmentParties({ participant }: Appointment) {
  const referenceTo = (type: string) =>
    participant.find(({ actor }) => parseReference(actor)[0] === type)?.actor;
  const role = useReferenced<PractitionerRole>("PractitionerRole", referenceTo("PractitionerRole"));
  const practitioner = useReferenced<Practitioner>(
    "Practitioner",
    // One that came along needs no reading.
    [referenceTo("Practitioner"), role?.practitioner].filter(Boolean).sort(embeddedFirst)[0],
  );
  const organization = useReferenced<Organization>("Organization", role?.organization);
  return { practitioner, organization };
}
