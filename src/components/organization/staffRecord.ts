import type { Organization, Practitioner, PractitionerRole } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/helpers";
import type { UserProfile } from "#/fhir/userProfile";

type ResolvedRole = Omit<PractitionerRole, "organization" | "practitioner"> & {
  organization?: Resolved<Organization>;
  practitioner?: Resolved<Practitioner>;
};

export const userName = ({ firstName = "", lastName = "" }: UserProfile = {}) =>
  `${firstName.trim()} ${lastName.trim()}`.trim();

export const userRoles = (user?: UserProfile) =>
  (user?.extension ?? []).flatMap(({ url, valueCode }) => (url === "roles" && valueCode ? [valueCode] : []));

/** What the records say that the server sends along with a member of staff. */
export function staffRecord(user?: UserProfile) {
  const reference = getExtension(user, "role")?.valueReference as Resolved<ResolvedRole> | undefined;
  const practitioner = reference?.resource?.practitioner?.resource;
  return {
    department: reference?.resource?.organization?.resource?.name,
    specialty: codeableConceptDisplay(getExtension(practitioner, "practice-code")?.valueCodeableConcept),
    orderNumber: getExtension(practitioner, "order-number")?.valueString,
  };
}
