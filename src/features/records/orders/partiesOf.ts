import type {
  Coverage,
  Encounter,
  Organization,
  Patient,
  Practitioner,
  PractitionerRole,
  Reference,
} from "fhir/r4";
import { namedPractitioner } from "#/components/cards/namedParties";
import { embedded } from "#/components/cards/resolved";
import { getExtension } from "#/fhir/extensions";
import type { Order } from "#/fhir/orderWorkflow";

/** Whom and what an order names, under the fields that its type has for them. */
function referencesOf(order: Order) {
  switch (order.resourceType) {
    case "VisionPrescription":
      return { patient: order.patient, prescriber: order.prescriber };
    case "MedicationRequest":
      return { patient: order.subject, prescriber: order.requester, destination: order.performer };
    case "ServiceRequest":
      return { patient: order.subject, prescriber: order.requester, destination: order.performer?.[0] };
  }
}

/** The facility stands above the department that somebody works in. */
function facilityOf(role: PractitionerRole) {
  const department = embedded<Organization>(role.organization);
  return embedded<Organization>(department?.partOf) ?? department;
}

/** Our facilities name the role in which somebody prescribes, others the person or the facility alone. */
function prescriberOf(reference: Reference) {
  const named = embedded<Practitioner | PractitionerRole | Organization>(reference);
  if (named?.resourceType === "Organization") return { isKnown: true, facility: named };
  const practitioner = namedPractitioner([reference]);
  return {
    isKnown: named !== undefined || practitioner !== undefined,
    facility: named?.resourceType === "PractitionerRole" ? facilityOf(named) : undefined,
    practitioner,
  };
}

/** An order's surroundings from what the server sent along. Each is absent where the order names none. */
export function partiesOf(order: Order) {
  const { patient, prescriber, destination } = referencesOf(order);
  const coverage = getExtension(order, "coverage")?.valueReference;
  return {
    patient: embedded<Patient>(patient),
    coverage: coverage && { item: embedded<Coverage>(coverage) },
    prescriber: prescriber && prescriberOf(prescriber),
    destination: destination?.reference,
    consultation: order.encounter && { item: embedded<Encounter>(order.encounter) },
  };
}

/** Who shall carry the order out. */
export const assignedProviderOf = (order: Order) =>
  embedded<Organization>(getExtension(order, "assigned-provider", "ref")?.valueReference);
