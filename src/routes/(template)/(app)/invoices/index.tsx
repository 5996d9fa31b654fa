export { InvoicesPage as default } from "#/features/billing/InvoicesPage";
