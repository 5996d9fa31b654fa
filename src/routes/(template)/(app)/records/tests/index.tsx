import { PageToCome } from "#/features/PageToCome";

export default function TestsPage() {
  return <PageToCome title="tests" />;
}
