import type {
  ActivityDefinition,
  CodeableConcept,
  Condition,
  Encounter,
  FhirResource,
  Medication,
  MedicationRequest,
  PlanDefinition,
  Reference,
  ServiceRequest,
} from "fhir/r4";
import { additionName } from "./additionName";
import { SERVICE_REQUEST } from "./constants";
import type { ConsultationEncounter } from "./consultation";
import { getExtension } from "./extensions";
import { getReferenceString, parseReference } from "./references";

/** Those that the consultation doesn't hold. */
export const missingOrders = (orders: FhirResource[], consultation: ConsultationEncounter | undefined) =>
  orders.filter((order) => {
    const isIt = (item: FhirResource) => additionName(item) === additionName(order);
    return !consultation?.contained?.some(isIt);
  });

/** Stores a resource and gives the id it got, or none when it wasn't stored. */
type CreateResource = (resource: FhirResource) => Promise<string | undefined>;

/** What all resources of one application of an order set have in common. */
interface OrderContext {
  subject: Reference;
  encounter: Reference;
  requester?: Reference;
  authoredOn: string;
}

/** The local reference by which an order set knew a Medication before it was stored under another id. */
const localReferences = new WeakMap<Medication, string>();

/**
 * Creates the orders and conditions of an order set for a consultation, one after the other. A failing create
 * ends it; what was created before stays. Stored Medications take their new id in the order set itself, so
 * that applying it again does not create them twice.
 */
export async function expandPlanDefinition(
  orderSet: PlanDefinition | undefined,
  encounter: Encounter | undefined,
  create: CreateResource | undefined,
): Promise<void> {
  if (!orderSet || !encounter || !create) return;
  const context = orderContext(encounter);
  const contained = orderSet.contained ?? [];
  for (const entry of contained) {
    if (entry.resourceType === "Condition") {
      await create(conditionOf(entry, context));
    } else if (entry.resourceType === "ActivityDefinition" && entry.kind === "ServiceRequest") {
      await create(serviceRequestOf(entry, context));
    } else if (entry.resourceType === "ActivityDefinition" && entry.kind === "MedicationRequest") {
      const medication = await storedMedication(entry, contained, create);
      await create(medicationRequestOf(entry, medication, context));
    }
  }
}

function orderContext({ resourceType, id, subject, participant }: Encounter): OrderContext {
  const requester = participant?.find(
    ({ individual }) => parseReference(individual)[0] === "PractitionerRole",
  )?.individual;
  return {
    subject: { ...subject },
    encounter: { reference: getReferenceString({ resourceType, id }) },
    ...(requester && { requester }),
    authoredOn: new Date().toISOString(),
  };
}

interface PrescribedMedication {
  code?: CodeableConcept;
  /** Created by an earlier activity or application. */
  wasStoredBefore: boolean;
}

async function storedMedication(
  activity: ActivityDefinition,
  contained: readonly FhirResource[],
  create: CreateResource,
): Promise<PrescribedMedication | undefined> {
  const reference = activity.productReference?.reference;
  if (!reference) return undefined;
  const medications = contained.filter((entry) => entry.resourceType === "Medication");
  const medication = medications.find(({ id }) => `#${id}` === reference);
  if (!medication) {
    const storedBefore = medications.find((entry) => localReferences.get(entry) === reference);
    return storedBefore && { code: storedBefore.code, wasStoredBefore: true };
  }
  const id = await create(medication);
  if (id) {
    medication.id = id;
    localReferences.set(medication, reference);
  }
  return { code: medication.code, wasStoredBefore: false };
}

function medicationRequestOf(
  { productCodeableConcept, title, name, dosage }: ActivityDefinition,
  medication: PrescribedMedication | undefined,
  { subject, encounter, authoredOn }: OrderContext,
): MedicationRequest {
  const text = title || name;
  const medicationCodeableConcept =
    (medication?.wasStoredBefore ? undefined : medication?.code) ??
    productCodeableConcept ??
    (text ? { text } : medication?.code);
  return {
    resourceType: "MedicationRequest",
    extension: [{ url: "quantity" }, { url: "generic" }],
    ...(medicationCodeableConcept && { medicationCodeableConcept }),
    authoredOn,
    intent: "order",
    status: "active",
    ...(dosage && { dosageInstruction: dosage }),
    subject,
    encounter,
  };
}

function serviceRequestOf(
  activity: ActivityDefinition,
  { subject, encounter, requester, authoredOn }: OrderContext,
): ServiceRequest {
  const category =
    getExtension(activity, "service-request-category")?.valueCode || SERVICE_REQUEST.LAB_ANALYSIS;
  return {
    resourceType: "ServiceRequest",
    intent: "order",
    status: "active",
    authoredOn,
    ...(activity.code && { code: activity.code }),
    category: [{ coding: [{ code: category }] }],
    subject,
    encounter,
    ...(requester && { requester }),
  };
}

function conditionOf({ id: _, ...template }: Condition, context: OrderContext): Condition {
  const { subject, encounter, authoredOn } = context;
  return { ...template, subject, encounter, recordedDate: authoredOn };
}
