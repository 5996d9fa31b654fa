import { PageToCome } from "#/features/PageToCome";

export default function AppointmentsPage() {
  return <PageToCome title="app_patient.appointments.title" />;
}
