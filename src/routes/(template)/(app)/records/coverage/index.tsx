import { PageToCome } from "#/features/PageToCome";

export default function CoveragesPage() {
  return <PageToCome title="coverage" />;
}
