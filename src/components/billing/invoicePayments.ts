import type { Claim, FhirResource, Invoice, PaymentReconciliation } from "fhir/r4";
import { moneyValue, sumOf } from "#/fhir/money";

const isPayment = (resource: FhirResource): resource is PaymentReconciliation =>
  resource.resourceType === "PaymentReconciliation";

/**
 * The payments that an invoice or a claim lists by itself. Of an invoice they are the facility's to edit; those
 * inside a notice are the server's.
 */
export const ownPayments = (record?: Invoice | Claim): PaymentReconciliation[] =>
  (record?.contained ?? []).filter(isPayment);

export const withPayments = (invoice: Invoice, payments: readonly PaymentReconciliation[]): Invoice => ({
  ...invoice,
  contained: [...(invoice.contained ?? []).filter((resource) => !isPayment(resource)), ...payments],
});

/** Every payment of the invoice, also those announced by a notice. */
export const getPayments = (invoice?: Invoice): PaymentReconciliation[] =>
  (invoice?.contained ?? []).flatMap((resource) => {
    if (isPayment(resource)) return [resource];
    return resource.resourceType === "PaymentNotice" ? (resource.contained ?? []).filter(isPayment) : [];
  });

/** The amount received. */
export const getPerceived = (invoice?: Invoice): number =>
  sumOf(getPayments(invoice), ({ paymentAmount }) => moneyValue(paymentAmount));
