import { PageToCome } from "#/features/PageToCome";

export default function RecordDetailPage() {
  return <PageToCome title="app_patient.records.title" />;
}
