import type { Encounter, Invoice, MedicationDispense, ServiceRequest, VisionPrescription } from "fhir/r4";
import { categoriesOf, isTest } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { getExtension } from "#/fhir/extensions";
import { getReferenceString } from "#/fhir/references";
import type { BillableReference } from "./invoiceReferences";

/** The care that a facility has recorded, of any patient and in any state. */
export interface RecordedCare {
  encounters?: readonly Encounter[];
  medicationDispenses?: readonly MedicationDispense[];
  serviceRequests?: readonly ServiceRequest[];
  visionPrescriptions?: readonly VisionPrescription[];
}

/** What can be billed to a patient, by reference; with an invoice, also what that one already bills. */
export function billableCare(
  patientId: string,
  { encounters = [], medicationDispenses = [], serviceRequests = [], visionPrescriptions = [] }: RecordedCare,
  invoice?: Invoice,
): Map<string, BillableReference> {
  if (!patientId) return new Map();
  const patient = `Patient/${patientId}`;
  const own = getReferenceString(invoice);

  function isFree(record: BillableReference) {
    const billing = getExtension(record, "invoice");
    return !billing || (!!own && billing.valueReference?.reference === own);
  }
  const ofPatient = ({ subject }: Encounter | MedicationDispense | ServiceRequest) =>
    subject?.reference === patient;
  const tests = serviceRequests.filter(
    (request) => request.status === "completed" && ofPatient(request) && isTest(request),
  );

  const candidates = [
    ...encounters.filter(
      (encounter) =>
        ofPatient(encounter) && encounter.status !== "cancelled" && encounter.status !== "entered-in-error",
    ),
    ...medicationDispenses.filter((dispense) => dispense.status === "completed" && ofPatient(dispense)),
    ...tests.filter((test) => categoriesOf(test).includes(SERVICE_REQUEST.LAB_ANALYSIS)),
    ...tests,
    ...visionPrescriptions.filter(
      (prescription) => prescription.status === "active" && prescription.patient?.reference === patient,
    ),
  ];
  // A laboratory's test keeps its first place.
  return new Map(candidates.filter(isFree).map((record) => [getReferenceString(record), record]));
}

interface InvoiceChoice {
  /** Id. */
  patient: string;
  /** In the order in which they were ticked. */
  billableReferences: string[];
}

export const canSaveInvoice = (
  { patient, billableReferences }: InvoiceChoice,
  { dirty, isEdit }: { dirty: boolean; isEdit: boolean },
): boolean => patient !== "" && billableReferences.length > 0 && (dirty || !isEdit);
