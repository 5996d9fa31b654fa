import { PageToCome } from "#/features/PageToCome";

export default function ProvidersPage() {
  return <PageToCome title="app_patient.providers.title" />;
}
