/*
 * Hands the practitioner resource embedded in a role's reference to the Doctor card, or undefined
 * when the role, its reference or the resource is absent.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { Resolved } from "#/components/cards/resolved";

/** The doctor who has a role in a facility. */
export function RoleDoctor({ item, ...card }: ResourceCardProps<PractitionerRole>) {
  return (
    <Doctor {...card} missing item={(item?.practitioner as Resolved<Practitioner> | undefined)?.resource} />
  );
}
