export { PatientInvoiceDetail } from "./PatientInvoiceDetail";
export { PatientInvoiceList } from "./PatientInvoiceList";
