import { PageToCome } from "#/features/PageToCome";

export default function LoginPage() {
  return <PageToCome title="app_patient.auth.login.title" />;
}
