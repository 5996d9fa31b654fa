import { PageToCome } from "#/features/PageToCome";

export default function VitalSignsPage() {
  return <PageToCome title="vital_signs" />;
}
