export { InvoiceDetailPage as default } from "#/features/billing/InvoiceDetailPage";
