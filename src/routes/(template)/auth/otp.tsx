import { type Href, useLocalSearchParams, useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { type AuthHandoff, getResendCredentials, setHandoff } from "#/features/auth/authHandoff";
import { openSession, refreshProfile } from "#/features/auth/openSession";
import { isOwnPath } from "#/features/auth/returnPath";
import { VerifyCode } from "#/features/auth/VerifyCode";
import { isConsentRecent } from "#/features/consent/consentProfile";
import { loginUser, otpUser } from "#/services/signInRequests";

type Parameter = "login" | "reset" | "devCode" | "prevRoute" | "prevLabel" | "nextLabel" | "nextRoute";

const ownPath = (path: string | undefined, otherwise: string) => (isOwnPath(path) ? path : otherwise) as Href;

export default function OtpPage() {
  const { t } = useTranslation();
  const context = useClient();
  const router = useRouter();
  const { login, reset, devCode, prevRoute, prevLabel, nextLabel, nextRoute } =
    useLocalSearchParams<Partial<Record<Parameter, string>>>();
  useAppTitle(t("app_patient.auth.otp.title"));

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
    const { success, credentials, user, accessToken } = reply;
    if (!success || !credentials || !user) return false;

    const handoff = { user, credentials, accessToken };
    if (isConsentRecent(user)) {
      await signIn(handoff);
    } else {
      setHandoff(handoff);
      router.push(ownPath(nextRoute, "/auth/consent"));
    }
    return true;
  }

  async function requestNewCode() {
    if (!context.client) return;
    const credentials = getResendCredentials();
    const reply = credentials && (await loginUser(context.client)(credentials));
    if (!reply?.success) throw new Error("resend failed");
    return reply.devCode;
  }

  return (
    <VerifyCode
      data={{ login, reset }}
      initialCode={devCode}
      prevLabel={prevLabel || t("app_patient.auth.otp.back")}
      nextLabel={nextLabel || t("app_patient.auth.otp.continue")}
      onNext={checkCode}
      onResend={requestNewCode}
      onPrev={() => router.push(ownPath(prevRoute, "/auth/login"))}
    />
  );
}
