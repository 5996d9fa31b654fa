import type {
  FhirResource,
  Invoice,
  InvoiceLineItem,
  MedicationDispense,
  Reference,
  VisionPrescription,
} from "fhir/r4";
import { namedPractitioner } from "#/components/cards/namedParties";
import { embedded } from "#/components/cards/resolved";
import { getExtension } from "#/fhir/extensions";
import { getTreatmentStatus, type TreatmentOrder } from "#/fhir/orderWorkflow";
import { parseReference } from "#/fhir/references";

/** What was handed out: by a pharmacy, or by an optician, who writes it as an invoice. */
export type Dispense = MedicationDispense | Invoice;

const DISPENSE_TYPES = { MedicationRequest: "MedicationDispense", VisionPrescription: "Invoice" } as const;

const isDispenseOf =
  ({ resourceType }: TreatmentOrder) =>
  (resource: FhirResource): resource is Dispense =>
    resource.resourceType === DISPENSE_TYPES[resourceType];

/**
 * What was handed out stands within a treatment until it is completed, and by itself once the server has taken note
 * of that.
 */
export function dispensesOf(treatment: TreatmentOrder): Dispense[] {
  const linked =
    getTreatmentStatus(treatment) === "completed" ? getExtension(treatment, "dispenses") : undefined;
  const resources = linked
    ? linked.extension?.map(({ valueReference }) => embedded<FhirResource>(valueReference))
    : treatment.contained;
  return (resources ?? []).filter((resource) => !!resource).filter(isDispenseOf(treatment));
}

/** The treatment with these dispenses in place of those within it. */
export function withDispenses<T extends TreatmentOrder>(treatment: T, dispenses: readonly Dispense[]): T {
  const isDispense = isDispenseOf(treatment);
  const others = (treatment.contained ?? []).filter((resource) => !isDispense(resource));
  return { ...treatment, contained: [...others, ...dispenses] };
}

const performerReference = (dispense: Dispense): Reference | undefined =>
  dispense.resourceType === "MedicationDispense"
    ? dispense.performer?.[0]?.actor
    : dispense.participant?.[0]?.actor;

/** Who handed it out; `missing` when the dispense names nobody. */
export function performerOf(dispense: Dispense) {
  const actor = performerReference(dispense);
  return { item: namedPractitioner([actor]), missing: !actor?.reference };
}

/** Names the prescription that an optician's dispense was made for. */
export function prescriptionOf(dispense: Invoice) {
  const reference = dispense.extension?.find(
    ({ url, valueReference }) => url === "ref" && valueReference?.reference?.includes("VisionPrescription"),
  )?.valueReference;
  return { id: parseReference(reference)[1], sent: embedded<VisionPrescription>(reference) };
}

/** The lines of one part of the glasses; extra treatments are numbered. */
export const linesOf = (dispense: Invoice, part: "frame" | "product" | "treatment"): InvoiceLineItem[] =>
  (dispense.lineItem ?? []).filter(({ extension }) =>
    extension?.some(({ valueId }) => (part === "treatment" ? valueId?.includes(part) : valueId === part)),
  );
