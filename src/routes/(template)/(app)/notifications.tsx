/*
 * Serves the notifications route with the shared PageToCome, to which it gives nothing but a
 * title.
 */
import { PageToCome } from "#/features/PageToCome";

export default function NotificationsPage() {
  return <PageToCome title="app_patient.notifications.title" />;
}
