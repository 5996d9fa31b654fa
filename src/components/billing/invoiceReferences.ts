import type {
  Encounter,
  Extension,
  Invoice,
  MedicationDispense,
  Reference,
  ServiceRequest,
  VisionPrescription,
} from "fhir/r4";

/** A record of care that an invoice can bill. */
export type BillableReference = Encounter | MedicationDispense | ServiceRequest | VisionPrescription;

const isReference = ({ url }: Extension) => url === "reference";

/** What the invoice bills, in the order in which it was chosen. */
export const billedReferences = (invoice?: Invoice): Reference[] =>
  (invoice?.extension ?? []).flatMap((extension) =>
    isReference(extension) && extension.valueReference ? [extension.valueReference] : [],
  );

const referenceExtensions = (references: readonly Reference[]): Extension[] =>
  references.map((valueReference) => ({ url: "reference", valueReference }));

/** A draft has no number, date or lines: the first two are the server's to give. */
export const newInvoice = (patientId: string, references: readonly Reference[]): Invoice => ({
  resourceType: "Invoice",
  status: "draft",
  extension: referenceExtensions(references),
  subject: { reference: `Patient/${patientId}` },
});

export const withBilledReferences = (invoice: Invoice, references: readonly Reference[]): Invoice => ({
  ...invoice,
  extension: [
    ...(invoice.extension ?? []).filter((extension) => !isReference(extension)),
    ...referenceExtensions(references),
  ],
});

/** What the invoice bills instead. References that it had come with their content. */
export const withBilled = (invoice: Invoice, references: readonly string[]): Invoice => {
  const stored = billedReferences(invoice);
  return withBilledReferences(
    invoice,
    references.map((reference) => stored.find((known) => known.reference === reference) ?? { reference }),
  );
};
