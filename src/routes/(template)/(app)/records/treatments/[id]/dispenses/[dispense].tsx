import { PageToCome } from "#/features/PageToCome";

export default function DispenseDetailPage() {
  return <PageToCome title="dispense" />;
}
