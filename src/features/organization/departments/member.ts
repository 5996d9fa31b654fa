/*
 * Reads what is shown of a department's member from the practitioner embedded in the role's
 * reference, without any request.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { specialtyOf } from "#/components/cards/Doctor";
import { embedded } from "#/components/cards/resolved";
import { getExtension } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";

export const practitionerOf = ({ practitioner }: PractitionerRole) => embedded<Practitioner>(practitioner);

/** What a department shows of one of its members. */
export function memberTexts(member: PractitionerRole) {
  // May be missing when the reference carries no record; the specialty is then left undefined
  // rather than derived from nothing.
  const practitioner = practitionerOf(member);
  return {
    name: FhirHumanName.fullName(practitioner?.name),
    specialty: practitioner && specialtyOf(practitioner),
    order_number: getExtension(practitioner, "order-number")?.valueString,
  };
}
