/*
 * Draws a doctor card from a practitioner role, taking the practitioner and the department's name
 * out of the role.
 */
import type { PractitionerRole } from "fhir/r4";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { roleParties } from "./doctorOptions";

/** A doctor by what they do at the facility. */
export function DoctorOfRole({ item, ...card }: ResourceCardProps<PractitionerRole>) {
  const { practitioner, department } = roleParties(item);
  // `missing` is true as soon as the role is there, so an absent practitioner then no longer looks
  // like one still loading.
  return <Doctor {...card} missing={!!item} item={practitioner} department={department?.name} />;
}
