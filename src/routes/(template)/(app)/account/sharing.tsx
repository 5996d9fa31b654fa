import { PageToCome } from "#/features/PageToCome";

export default function AccountSharingPage() {
  return <PageToCome title="record_sharing.patient.title" />;
}
