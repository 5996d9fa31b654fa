import { PageToCome } from "#/features/PageToCome";

export default function SummaryPage() {
  return <PageToCome title="summary" />;
}
