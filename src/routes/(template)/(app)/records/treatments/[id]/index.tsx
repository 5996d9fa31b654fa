import { PageToCome } from "#/features/PageToCome";

export default function TreatmentDetailPage() {
  return <PageToCome title="treatment" />;
}
