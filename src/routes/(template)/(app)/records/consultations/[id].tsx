import { PageToCome } from "#/features/PageToCome";

export default function ConsultationDetailPage() {
  return <PageToCome title="consultation" />;
}
