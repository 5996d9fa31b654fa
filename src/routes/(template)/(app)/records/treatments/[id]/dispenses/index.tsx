import { PageToCome } from "#/features/PageToCome";

export default function DispensesPage() {
  return <PageToCome title="dispenses" />;
}
