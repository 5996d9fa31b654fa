/*
 * Registers a patient, then opens the code page with the phone number and birth date as
 * credentials, so that the new account is confirmed by the same step as a login.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { KeptPage } from "#/core/hooks/useKeptEntries";
import { otpPage } from "#/features/auth/otpPage";
import { PatientSignUp } from "#/features/auth/PatientSignUp";
import { type PatientRegisterRequest, registerPatientUser } from "#/services/signInRequests";

export default function RegisterPage() {
  const { t } = useTranslation();
  const { client } = useClient();
  const router = useRouter();
  useAppTitle(t("app_patient.auth.register.title"));

  // A returned text is the translated reason for a refusal. After a success the router moves on
  // and nothing is returned.
  async function register(request: PatientRegisterRequest) {
    if (!client) return;
    const { success, devCode, obstacle } = await registerPatientUser(client)(request);
    // Comes before the success check because an obstacle has its own text, which the general error
    // would hide.
    if (obstacle) return t(obstacle);
    if (!success) return t("app_patient.auth.register.error");
    const { phone, birthDate } = request;
    router.push(otpPage({ type: "patient", phoneNumber: phone, birthDate }, devCode));
  }

  return (
    <KeptPage value="/auth/register">
      <PatientSignUp onVerifyCode={register} onPatientSignIn={() => router.push("/auth/login")} />
    </KeptPage>
  );
}
