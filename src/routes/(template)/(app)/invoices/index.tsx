import { PageToCome } from "#/features/PageToCome";

export default function InvoicesPage() {
  return <PageToCome title="app_patient.invoices.title" />;
}
