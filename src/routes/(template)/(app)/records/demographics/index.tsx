import { PageToCome } from "#/features/PageToCome";

export default function DemographicsPage() {
  return <PageToCome title="demographics" />;
}
