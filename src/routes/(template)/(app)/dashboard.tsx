import { PageToCome } from "#/features/PageToCome";

export default function DashboardPage() {
  return <PageToCome title="app_patient.dashboard.title" />;
}
