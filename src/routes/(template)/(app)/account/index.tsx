import { PageToCome } from "#/features/PageToCome";

export default function AccountPage() {
  return <PageToCome title="app_patient.account.title" />;
}
