import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { eitherSpelling } from "#/features/auth/eitherSpelling";
import { otpPage } from "#/features/auth/otpPage";
import { PatientSignIn } from "#/features/auth/PatientSignIn";
import { loginUser, type PatientLoginRequest } from "#/services/signInRequests";

export default function LoginPage() {
  const { t } = useTranslation();
  const { client } = useClient();
  const router = useRouter();
  useAppTitle(t("app_patient.auth.login.title"));

  async function requestCode(request: PatientLoginRequest) {
    if (!client) return;
    const { phoneNumber, answer } = await eitherSpelling(
      request.phoneNumber,
      (phone) => loginUser(client)({ type: "patient", ...request, phoneNumber: phone }),
      ({ success, obstacle }) => !success && !obstacle,
    );
    const { success, devCode, obstacle } = answer;
    if (obstacle) return t(obstacle);
    if (!success) return t("app_patient.auth.login.error");
    router.push(otpPage({ type: "patient", ...request, phoneNumber }, devCode));
  }

  return <PatientSignIn onVerifyCode={requestCode} onPatientSignUp={() => router.push("/auth/register")} />;
}
