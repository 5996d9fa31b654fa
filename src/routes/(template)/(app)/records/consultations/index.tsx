import { PageToCome } from "#/features/PageToCome";

export default function ConsultationsPage() {
  return <PageToCome title="consultations" />;
}
