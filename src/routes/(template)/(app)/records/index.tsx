import { PageToCome } from "#/features/PageToCome";

export default function RecordsPage() {
  return <PageToCome title="app_patient.records.title" />;
}
