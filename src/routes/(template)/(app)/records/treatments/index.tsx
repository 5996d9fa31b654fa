import { PageToCome } from "#/features/PageToCome";

export default function TreatmentsPage() {
  return <PageToCome title="treatments" />;
}
