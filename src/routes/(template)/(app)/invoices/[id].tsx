import { PageToCome } from "#/features/PageToCome";

export default function InvoiceDetailPage() {
  return <PageToCome title="invoice" />;
}
