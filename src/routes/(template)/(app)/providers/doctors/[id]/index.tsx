import { PageToCome } from "#/features/PageToCome";

export default function DoctorProfilePage() {
  return <PageToCome title="doctor" />;
}
