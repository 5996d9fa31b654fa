import { PageToCome } from "#/features/PageToCome";

export default function ReimbursementDetailPage() {
  return <PageToCome title="app_patient.reimbursements.title" />;
}
