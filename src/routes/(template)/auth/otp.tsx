import { PageToCome } from "#/features/PageToCome";

export default function OtpPage() {
  return <PageToCome title="app_patient.auth.otp.title" />;
}
