import type { FhirResource, Reference } from "fhir/r4";
import { type Account, openPatientIds } from "../clinic/accounts";
import type { Sharing } from "../clinic/sharing";
import type { StoredResource } from "../storage";
import { referenceTexts } from "./references";

/** Who offers care, where and when, and the forms in use: open to everybody who is signed in. */
const DIRECTORY_TYPES: ReadonlySet<string> = new Set([
  "ActivityDefinition",
  "HealthcareService",
  "Location",
  "Medication",
  "Organization",
  "PlanDefinition",
  "Practitioner",
  "PractitionerRole",
  "Questionnaire",
  "Schedule",
  "Slot",
  "ValueSet",
]);

/** All that patients write here is what they measured themselves; the rest has paths with rules of their own. */
const isOwnMeasurement = (resource: FhirResource, mayOpen: Access["mayOpen"]) => {
  if (resource.resourceType !== "Observation") return false;
  const performers = referenceTexts(resource.performer);
  return (
    performers.length > 0 &&
    performers.every((text) => text.startsWith("Patient/") && mayOpen(text.slice("Patient/".length)))
  );
};

type Concerning = Partial<
  Record<"patient" | "subject" | "beneficiary" | "for" | "recipient", Reference | Reference[]>
> & { participant?: { actor?: Reference }[] };

/** The patients that a resource is about. */
export function patientIdsOf(resource: FhirResource): string[] {
  if (resource.resourceType === "Patient") return resource.id ? [resource.id] : [];
  const { patient, subject, beneficiary, for: owner, recipient, participant } = resource as Concerning;
  const actors = Array.isArray(participant) ? participant.map((entry) => entry?.actor) : [];
  const texts = [patient, subject, beneficiary, owner, recipient, actors].flatMap(referenceTexts);
  return [...new Set(texts.filter((text) => text.startsWith("Patient/")).map((text) => text.slice(8)))];
}

export interface Access {
  mayOpen: (patientId: string) => boolean;
  mayRead: (resource: StoredResource) => boolean;
  mayWrite: (resource: StoredResource) => boolean;
}

/** A patient reaches the records that are open to them; staff those that their facility may read. */
export function accessOf(account: Account, sharing: Sharing): Access {
  const known = new Map<string, boolean>();
  const open = account.type === "patient" ? openPatientIds(account) : [];
  const mayOpen = (patientId: string) => {
    if (account.type === "patient") return open.includes(patientId);
    const answer = known.get(patientId) ?? sharing.mayFacilityRead(patientId, account.tenantId);
    known.set(patientId, answer);
    return answer;
  };
  return {
    mayOpen,
    mayRead: (resource) => DIRECTORY_TYPES.has(resource.resourceType) || patientIdsOf(resource).some(mayOpen),
    mayWrite: (resource) => {
      const { resourceType } = resource;
      if (DIRECTORY_TYPES.has(resourceType)) return false;
      if (account.type === "patient" && !isOwnMeasurement(resource, mayOpen)) return false;
      const patients = patientIdsOf(resource);
      return patients.length > 0 && patients.every(mayOpen);
    },
  };
}
