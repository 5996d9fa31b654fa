/*
 * Finds the doctor or organization behind references, preferring the embedded record and otherwise
 * building a bare one from the name in the reference.
 */
import type { Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import { referredName } from "./recordTexts";
import { embedded } from "./resolved";

/**
 * The word boundary lets the pattern match both a type such as "Patient" and a reference such as
 * "Patient/1".
 */
const NO_DOCTOR = /^(Patient|RelatedPerson|Group|Location|Device|HealthcareService)\b/;

/** The doctor among the participants: other systems name the person, not the role, and some of them in words alone. */
export function namedPractitioner(
  participants: readonly (Reference | undefined)[],
): Practitioner | undefined {
  for (const participant of participants) {
    const party = embedded<Practitioner | PractitionerRole>(participant);
    // A role is unwrapped by a recursive call on its practitioner, who may again be embedded or
    // just named.
    const person =
      party?.resourceType === "PractitionerRole" ? namedPractitioner([party.practitioner]) : party;
    if (person?.resourceType === "Practitioner") return person;
    // With neither type nor reference the tested string is empty and matches nothing, so a
    // participant with just a display name passes as a doctor.
    const isDoctor = !NO_DOCTOR.test(participant?.type ?? participant?.reference ?? "");
    const name = isDoctor && referredName(participant);
    if (name) return { resourceType: "Practitioner", name: [{ text: name }] };
  }
  return undefined;
}

export function namedOrganization(reference?: Reference): Organization | undefined {
  const name = reference?.display;
  return embedded<Organization>(reference) ?? (name ? { resourceType: "Organization", name } : undefined);
}
