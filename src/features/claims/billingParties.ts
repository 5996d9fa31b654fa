/*
 * Follows the references from a claim's provider to the organization and practitioner behind it.
 * `billingParties` looks at the type of what was resolved: an organization or practitioner is the
 * answer itself, while a role goes on to `partiesOfRole`, which looks up both sides and lifts a
 * department to its facility.
 */
import type { FhirResource, Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";

interface BillingParties {
  organization?: Organization;
  doctor?: Practitioner;
}

type Resolve = (reference?: Reference) => Promise<FhirResource | undefined>;

/** Who stands behind the provider that a claim names: the facility, the doctor or both. */
export async function billingParties(
  provider: Reference | undefined,
  resolve: Resolve,
): Promise<BillingParties> {
  const resource = await resolve(provider);
  switch (resource?.resourceType) {
    case "Organization":
      return { organization: resource };
    case "Practitioner":
      return { doctor: resource };
    case "PractitionerRole":
      return partiesOfRole(resource, resolve);
    // Also taken when nothing was resolved, so the caller gets an empty object.
    default:
      return {};
  }
}

async function partiesOfRole(role: PractitionerRole, resolve: Resolve): Promise<BillingParties> {
  // Neither lookup needs the other, so they run together; one rejection rejects both.
  const [department, doctor] = await Promise.all([resolve(role.organization), resolve(role.practitioner)]);
  return {
    organization:
      department?.resourceType === "Organization" ? await facilityOf(department, resolve) : undefined,
    doctor: doctor?.resourceType === "Practitioner" ? doctor : undefined,
  };
}

/** A department belongs to a facility, which bills for it. */
async function facilityOf(department: Organization, resolve: Resolve): Promise<Organization> {
  // Climbs one level only; without a parent organization the department itself is returned.
  const facility = await resolve(department.partOf);
  return facility?.resourceType === "Organization" ? facility : department;
}
