/*
 * Shows the sign-in form and leads on from it: once a code is sent, otpPage turns the credentials
 * and the told code into the next address, while signing up goes to registration.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { CredentialsStep } from "#/features/auth/CredentialsStep";
import { otpPage } from "#/features/auth/otpPage";

export default function LoginPage() {
  const { t } = useTranslation();
  const router = useRouter();
  useAppTitle(t("app_patient.auth.login.title"));

  return (
    <CredentialsStep
      onSent={(credentials, toldCode) => router.push(otpPage(credentials, toldCode))}
      onSignUp={() => router.push("/auth/register")}
    />
  );
}
