import { PageToCome } from "#/features/PageToCome";

export default function RegisterPage() {
  return <PageToCome title="app_patient.auth.register.title" />;
}
