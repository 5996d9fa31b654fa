import { PageToCome } from "#/features/PageToCome";

export default function AppointmentDetailPage() {
  return <PageToCome title="appointment" />;
}
