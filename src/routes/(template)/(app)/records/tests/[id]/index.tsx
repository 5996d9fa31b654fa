import { PageToCome } from "#/features/PageToCome";

export default function TestDetailPage() {
  return <PageToCome title="app_patient.dashboard.test_detail" />;
}
