import { PageToCome } from "#/features/PageToCome";

export default function FacilityDetailPage() {
  return <PageToCome title="provider" />;
}
