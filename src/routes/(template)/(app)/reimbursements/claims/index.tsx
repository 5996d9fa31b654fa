import { PageToCome } from "#/features/PageToCome";

export default function ReimbursementClaimsPage() {
  return <PageToCome title="app_patient.reimbursements.title" />;
}
