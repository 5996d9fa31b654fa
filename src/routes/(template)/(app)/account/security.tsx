import { PageToCome } from "#/features/PageToCome";

export default function AccountSecurityPage() {
  return <PageToCome title="security" />;
}
