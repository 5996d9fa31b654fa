import { type Href, useLocalSearchParams, useRouter } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import {
  type AuthHandoff,
  getResendCredentials,
  getToldCode,
  type ResendCredentials,
  setHandoff,
} from "#/features/auth/authHandoff";
import { openSession, refreshProfile } from "#/features/auth/openSession";
import { codeReceiver, forgetCodeReceiver } from "#/features/auth/otpPage";
import { isOwnPath } from "#/features/auth/returnPath";
import { VerifyCode } from "#/features/auth/VerifyCode";
import { isConsentRecent } from "#/features/consent/consentProfile";
import { loginUser, otpUser } from "#/services/signInRequests";

type Parameter = "login" | "reset" | "prevRoute" | "nextRoute";

const ownPath = (path: string | undefined, otherwise: string) => (isOwnPath(path) ? path : otherwise) as Href;

export default function OtpPage() {
  const { t } = useTranslation();
  const context = useClient();
  const router = useRouter();
  const address = useLocalSearchParams<Partial<Record<Parameter, string>>>();
  const { reset, prevRoute, nextRoute } = address;
  const [receiver] = useState(codeReceiver);
  const login = address.login ?? (reset ? undefined : receiver);
  useAppTitle(t("app_patient.auth.otp.title"));
  const [resendCredentials] = useState(getResendCredentials);
  const [toldCode] = useState(getToldCode);

  async function signIn(handoff: AuthHandoff) {
    try {
      await openSession(context, handoff);
    } catch (error) {
      showUnexpectedError();
      throw error;
    }
    if (handoff.accessToken) await refreshProfile(context, handoff.accessToken);
  }

  async function checkCode(pin: string) {
    if (!context.client) return false;
    const reply = await otpUser(context.client)({ type: "patient", user: login || reset || "", pin });
    const { success, credentials, user, accessToken, obstacle } = reply;
    if (obstacle) {
      Toast.show({ type: "error", text1: t(obstacle) });
      throw new Error("Code not checked");
    }
    if (!success || !credentials || !user) return false;
    forgetCodeReceiver();

    const handoff = { user, credentials, accessToken };
    if (isConsentRecent(user)) {
      await signIn(handoff);
    } else {
      setHandoff(handoff);
      router.push(ownPath(nextRoute, "/auth/consent"));
    }
    return true;
  }

  async function requestNewCode(credentials: ResendCredentials) {
    if (!context.client) return;
    const { success, devCode } = await loginUser(context.client)(credentials);
    if (!success) throw new Error("resend failed");
    return devCode;
  }

  return (
    <VerifyCode
      data={{ login, reset }}
      initialCode={toldCode?.login === login ? toldCode?.code : undefined}
      prevLabel={t("app_patient.auth.otp.back")}
      nextLabel={t("app_patient.auth.otp.continue")}
      onNext={checkCode}
      onResend={resendCredentials ? () => requestNewCode(resendCredentials) : undefined}
      onPrev={() => router.push(ownPath(prevRoute, "/auth/login"))}
    />
  );
}
