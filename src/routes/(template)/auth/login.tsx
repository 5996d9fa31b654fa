import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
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
    const credentials = { type: "patient", ...request } as const;
    const { success, devCode, obstacle } = await loginUser(client)(credentials);
    if (obstacle) return t(obstacle);
    if (!success) return t("app_patient.auth.login.error");
    router.push(otpPage(credentials, devCode));
  }

  return <PatientSignIn onVerifyCode={requestCode} onPatientSignUp={() => router.push("/auth/register")} />;
}
