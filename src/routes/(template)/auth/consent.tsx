import { PageToCome } from "#/features/PageToCome";

export default function ConsentPage() {
  return <PageToCome title="compliance.consent.title" />;
}
