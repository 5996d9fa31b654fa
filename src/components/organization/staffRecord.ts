import type { Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { embedded, type Resolved } from "#/components/cards/resolved";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";

type ResolvedRole = Omit<PractitionerRole, "organization" | "practitioner"> & {
  organization?: Resolved<Organization>;
  practitioner?: Resolved<Practitioner>;
};

export const userName = ({ firstName = "", lastName = "" }: UserProfile = {}) =>
  `${firstName.trim()} ${lastName.trim()}`.trim();

/** Of first and last name; empty without either. */
export const userInitials = ({ firstName = "", lastName = "" }: UserProfile = {}) =>
  [firstName, lastName]
    .map((name) => [...name.trim()][0] ?? "")
    .join("")
    .toUpperCase();

export const userRoles = (user?: UserProfile) =>
  (user?.extension ?? []).flatMap(({ url, valueCode }) => (url === "roles" && valueCode ? [valueCode] : []));

/** The user's post, where the server has sent it along. */
export const staffRole = (user?: UserProfile) =>
  embedded<ResolvedRole>(getExtension(user, "role")?.valueReference);

/** What the records say that the server sends along with a member of staff. */
export function staffRecord(user?: UserProfile) {
  const role = staffRole(user);
  const practitioner = role?.practitioner?.resource;
  return {
    department: role?.organization?.resource?.name,
    specialty: codeableConceptDisplay(getExtension(practitioner, "practice-code")?.valueCodeableConcept),
    orderNumber: getExtension(practitioner, "order-number")?.valueString,
  };
}
