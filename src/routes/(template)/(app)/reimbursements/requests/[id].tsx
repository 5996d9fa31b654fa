import { PageToCome } from "#/features/PageToCome";

export default function ReimbursementRequestDetailPage() {
  return <PageToCome title="app_patient.reimbursements.title" />;
}
