/*
 * Checks the one-time code and then either opens the session or passes the user on to the consent
 * step. `VerifyCode` calls `checkCode` and learns the outcome from it: true for an accepted code,
 * false for one that wasn't, and an exception when something else went wrong. The consent step
 * takes no props from here but reads the stored handoff, so `setHandoff` has to come before
 * `onConsentNeeded`.
 */
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useClient } from "#/core/ClientProvider";
import { showFailure } from "#/core/showOutcome";
import { isConsentRecent } from "#/features/consent/consentProfile";
import { lastSharingChoice } from "#/services/sharingService";
import { loginUser, otpUser } from "#/services/signInRequests";
import { type AuthHandoff, type ResendCredentials, setHandoff } from "./authHandoff";
import { openSession, refreshProfile } from "./openSession";
import { forgetCodeReceiver } from "./otpPage";
import { VerifyCode, type VerifyCodeProps } from "./VerifyCode";

interface CodeStepProps extends Pick<VerifyCodeProps, "data" | "initialCode" | "onPrev"> {
  /** What a new code is asked for with. */
  credentials: ResendCredentials | null;
  /** The code was right, but the session opens only once the user has consented. */
  onConsentNeeded: () => void;
}

/** The second step of signing in: the code that was sent. */
export function CodeStep({ data, credentials, onConsentNeeded, ...rest }: CodeStepProps) {
  const { t } = useTranslation();
  const context = useClient();

  // The error is shown and then thrown again, so that `checkCode` doesn't report success without a
  // session. The profile is refreshed only after the session is open, and only if there is an
  // access token.
  async function signIn(handoff: AuthHandoff) {
    try {
      await openSession(context, handoff);
    } catch (error) {
      showFailure(t("unexpected_error"));
      throw error;
    }
    if (handoff.accessToken) await refreshProfile(context, handoff.accessToken);
  }

  async function checkCode(pin: string) {
    if (!context.client) return false;
    const user = data.login || data.reset || "";
    const reply = await otpUser(context.client)({ type: "patient", user, pin });
    // An obstacle has its own message and says nothing about the code. Throwing keeps it apart
    // from the false that stands for a code not accepted.
    if (reply.obstacle) {
      Toast.show({ type: "error", text1: t(reply.obstacle) });
      throw new Error("Code not checked");
    }
    if (!reply.success || !reply.credentials || !reply.user) return false;
    // Reached only with an accepted code, so after a mistyped one the receiver is still remembered
    // for the next try.
    forgetCodeReceiver();

    const handoff = { user: reply.user, credentials: reply.credentials, accessToken: reply.accessToken };
    if (isConsentRecent(reply.user)) {
      await signIn(handoff);
    } else {
      // The last sharing choice travels along, so that the consent step can show it and later send
      // a change only if the user's choice differs.
      setHandoff({ ...handoff, isSharing: await lastSharingChoice(context.client, handoff) });
      onConsentNeeded();
    }
    return true;
  }

  // Returns the code itself where the server tells it. A refusal is thrown, since an undefined
  // result also occurs when all went well.
  async function requestNewCode(request: ResendCredentials) {
    if (!context.client) return;
    const { success, devCode } = await loginUser(context.client)(request);
    if (!success) throw new Error("resend failed");
    return devCode;
  }

  return (
    <VerifyCode
      {...rest}
      data={data}
      prevLabel={t("app_patient.auth.otp.back")}
      nextLabel={t("app_patient.auth.otp.continue")}
      onNext={checkCode}
      onResend={credentials ? () => requestNewCode(credentials) : undefined}
    />
  );
}
