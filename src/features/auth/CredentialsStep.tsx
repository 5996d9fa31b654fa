import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { useClient } from "#/core/ClientProvider";
import { loginUser, type PatientLoginRequest } from "#/services/signInRequests";
import type { ResendCredentials } from "./authHandoff";
import { eitherSpelling } from "./eitherSpelling";
import { PatientSignIn } from "./PatientSignIn";

interface CredentialsStepProps {
  /** A code is on its way to the user; some servers tell it as well. */
  onSent: (credentials: ResendCredentials, toldCode: string | undefined) => void;
  onSignUp?: () => void;
  /** Below the form. */
  children?: ReactNode;
}

/** The first step of signing in: who the user is. */
export function CredentialsStep({ onSent, onSignUp, children }: CredentialsStepProps) {
  const { t } = useTranslation();
  const { client } = useClient();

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
    onSent({ type: "patient", ...request, phoneNumber }, devCode);
  }

  return (
    <PatientSignIn onVerifyCode={requestCode} onPatientSignUp={onSignUp}>
      {children}
    </PatientSignIn>
  );
}
