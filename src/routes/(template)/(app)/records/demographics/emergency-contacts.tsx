import { PageToCome } from "#/features/PageToCome";

export default function EmergencyContactsPage() {
  return <PageToCome title="emergency_contacts" />;
}
