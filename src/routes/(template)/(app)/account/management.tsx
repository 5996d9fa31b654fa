import { PageToCome } from "#/features/PageToCome";

export default function AccountManagementPage() {
  return <PageToCome title="account_management" />;
}
