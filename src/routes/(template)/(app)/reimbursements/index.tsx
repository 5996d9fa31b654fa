import { PageToCome } from "#/features/PageToCome";

export default function ReimbursementsPage() {
  return <PageToCome title="app_patient.reimbursements.title" />;
}
