export { invoiceSortOptions } from "#/components/billing/invoiceAmounts";
export type { BillableReference } from "#/components/billing/invoiceReferences";
export { EHRInvoiceAdd } from "./facility/EHRInvoiceAdd";
export { EHRInvoiceDetail } from "./facility/EHRInvoiceDetail";
export { EHRInvoiceList } from "./facility/EHRInvoiceList";
export { ToBillList } from "./facility/ToBillList";
export { PatientInvoiceDetail } from "./PatientInvoiceDetail";
export { PatientInvoiceList } from "./PatientInvoiceList";
export { PharmacyRequestAdd, ProviderInvoiceDetail, ProviderInvoiceList } from "./placeholders";
