import { PageToCome } from "#/features/PageToCome";

export default function AccountNotificationsPage() {
  return <PageToCome title="notifications" />;
}
