/*
 * Joins the shared master-detail list with what is particular to invoices: their card, their
 * detail, how they sort and which texts a search goes through.
 */
import type { Invoice as InvoiceRecord } from "fhir/r4";
import { Invoice } from "#/components/billing/Invoice";
import { invoiceSortOptions } from "#/components/billing/invoiceAmounts";
import { invoiceTexts } from "#/components/billing/invoiceTexts";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { PatientInvoiceDetail } from "./PatientInvoiceDetail";

interface PatientInvoiceListProps {
  data: InvoiceRecord[];
  onRead: (invoice: InvoiceRecord) => unknown;
}

export function PatientInvoiceList({ data, onRead }: PatientInvoiceListProps) {
  // `useLocalized` ties the searched texts to the language in use, so that "novembre" finds an
  // invoice of November when the app is in French.
  return (
    <MasterDetailWrapper
      id="featureinvoice-patientinvoicelist"
      data={data}
      searchedTexts={useLocalized(invoiceTexts)}
      CardComponent={Invoice}
      DetailComponent={PatientInvoiceDetail}
      sortOptions={invoiceSortOptions()}
      onRead={onRead}
    />
  );
}
