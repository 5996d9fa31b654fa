import { PageToCome } from "#/features/PageToCome";

export default function CoverageDetailPage() {
  return <PageToCome title="coverage" />;
}
