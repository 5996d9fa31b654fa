/*
 * Provides the filters for a list of invoices, by status as a main filter and by patient as a
 * further one, and the lookup of an invoice's embedded patient.
 */
import type { Invoice, Patient } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { useStatusFilter } from "#/components/lists/useStatusFilter";
import { usePatientFilter } from "#/components/patients/usePatientFilter";

/**
 * Each key is one choice that stands for the statuses beside it; "history" gathers three of them.
 */
const STATUSES: Record<string, readonly Invoice["status"][]> = {
  draft: ["draft"],
  issued: ["issued"],
  history: ["cancelled", "balanced", "entered-in-error"],
};

export const invoicePatient = ({ subject }: Invoice) => embedded<Patient>(subject);

/** By which a facility narrows its invoices. */
export function useInvoiceFilters(data: readonly Invoice[]) {
  const byStatus = useStatusFilter<Invoice>(STATUSES);
  const byPatient = usePatientFilter(data, ({ subject }) => subject);
  return { filters: [byStatus], more: [byPatient] };
}
