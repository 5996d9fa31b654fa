/*
 * Supplies the billing screens with invoices, the care they bill and a way to save. Invoices come
 * from the records and have their references resolved for display. In the other direction, the
 * references they bill are collected into a map, and care found there gets an extension that
 * points to its invoice. The finished encounters without that mark are what is left to bill.
 */
import type { Extension, FhirResource, Invoice, MedicationDispense, Reference } from "fhir/r4";
import type { RecordedCare } from "#/components/billing/billableCare";
import { billedReferences } from "#/components/billing/invoiceReferences";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { getExtension } from "#/fhir/extensions";
import { getReferenceString } from "#/fhir/references";
import { fetch } from "#/services/fetch";
import { keepRecord, recordsOf } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { resolved } from "../../host/resolved";
import { useHost } from "../../host/useHost";

const isDispense = (record: FhirResource): record is MedicationDispense =>
  record.resourceType === "MedicationDispense";

/** A new invoice gets its number, its date and the patient's coverage. */
function numbered(invoice: Invoice): Invoice {
  // Takes the first coverage whose beneficiary is the invoice's subject. Without a match the
  // invoice gets no coverage extension.
  const coverage = recordsOf("Coverage").find(
    ({ beneficiary }) => beneficiary?.reference === invoice.subject?.reference,
  );
  // Counts on from the stored invoices: with 11 of them, the next number is 0012, after the prefix
  // F- and the current year.
  const number = String(recordsOf("Invoice").length + 1).padStart(4, "0");
  return {
    ...invoice,
    identifier: [{ value: `F-${new Date().getFullYear()}-${number}` }],
    date: new Date().toISOString(),
    extension: [
      ...(invoice.extension ?? []),
      ...(coverage ? [{ url: "coverage", valueReference: { reference: getReferenceString(coverage) } }] : []),
    ],
  };
}

/** What a clinic's server adds to invoices and to the care that they bill. */
export function useBillingHost() {
  const invoices = useHost("Invoice");
  const patients = useHost("Patient").data;
  const encounters = useHost("Encounter").data;
  const serviceRequests = useHost("ServiceRequest").data;
  const visionPrescriptions = useHost("VisionPrescription").data;
  // A medication request may contain other resources too, so the guard picks out the dispenses. A
  // request without contained adds nothing.
  const medicationDispenses = useHost("MedicationRequest").data.flatMap(({ contained = [] }) =>
    contained.filter(isDispense),
  );

  /** Dispenses lie in their prescriptions, all other records by themselves. */
  const billed = (reference: Reference) =>
    resolved(
      reference,
      medicationDispenses.find((dispense) => getReferenceString(dispense) === reference.reference),
    );
  // Extensions without a reference pass through as they are.
  const withContent = (invoice: Invoice): Invoice => ({
    ...invoice,
    subject: resolved(invoice.subject),
    extension: invoice.extension?.map((extension) =>
      extension.valueReference
        ? { ...extension, valueReference: billed(extension.valueReference) }
        : extension,
    ),
  });

  // Cancelled invoices are left out, so the care they billed counts as unbilled again. If two
  // invoices bill the same reference, the later one in the list wins.
  const billing = new Map(
    invoices.data
      .filter(({ status }) => status !== "cancelled")
      .flatMap((invoice) => billedReferences(invoice).map(({ reference }) => [reference, invoice] as const)),
  );
  // Returns unbilled care as it is, and otherwise a copy, so the mark doesn't get into the host's
  // own record.
  function flagged<Care extends FhirResource & { extension?: Extension[] }>(record: Care): Care {
    const invoice = billing.get(getReferenceString(record));
    if (!invoice) return record;
    const flag = { url: "invoice", valueReference: { reference: getReferenceString(invoice) } };
    return { ...record, extension: [...(record.extension ?? []), flag] };
  }
  const care = {
    encounters: encounters.map(flagged),
    serviceRequests: serviceRequests.map(flagged),
    visionPrescriptions: visionPrescriptions.map(flagged),
    medicationDispenses: medicationDispenses.map(flagged),
  } satisfies RecordedCare;

  // The id tells a stored invoice from a new one. Numbering happens inside the delayed callback,
  // so it counts the invoices present at that moment.
  const store = (invoice: Invoice) =>
    invoice.id ? invoices.onSave(invoice) : fetch(() => answerLater(() => keepRecord(numbered(invoice))));

  // toBill filters care.encounters, not the plain encounters, because only the former carry the
  // mark.
  return {
    invoices: invoices.data.map(withContent),
    care,
    toBill: care.encounters.filter(
      (encounter) => encounter.status === "finished" && !getExtension(encounter, "invoice"),
    ),
    patientOptions: makeOptionsById(patients),
    store,
  };
}
