import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { elementId } from "#/components/foundation/elementId";
import { Form } from "#/components/foundation/Form";
import { useRunning } from "#/components/foundation/useRunning";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { useCountDownTimer } from "#/components/inputs/useCountDownTimer";
import { usePinCodeLength } from "#/core/hooks/usePinCodeLength";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";
import { CodeReceiver } from "./CodeReceiver";
import { isCodeUsed, markCodeUsed, releaseCode } from "./submittedCodes";

export interface VerifyCodeProps {
  /** The phone number or e-mail address that the code went to. */
  data: { login?: string; reset?: string };
  initialCode?: string;
  prevLabel?: string;
  nextLabel?: string;
  /** Whether the code was right; a failure that it throws is the page's to show. */
  onNext: (code: string) => Promise<boolean>;
  /**
   * Sends a new code, and gives it where the server tells it. Without it, as after a reload, the user is led back
   * to where a code can be asked for.
   */
  onResend?: () => Promise<string | undefined>;
  onPrev: () => void;
}

/** Takes a one-time code, which is checked as soon as it is complete. */
export function VerifyCode({
  data,
  initialCode = "",
  prevLabel = "Back",
  nextLabel = "Continue",
  onNext,
  onResend,
  onPrev,
}: VerifyCodeProps) {
  const { t } = useTranslation();
  const [code, setCode] = useState(initialCode);
  const isComplete = code.length === usePinCodeLength();
  const isAccepted = useRef(false);
  /** The server may have taken it, which it does only once, though its answer never came. */
  const unansweredCode = useRef<string>(undefined);
  const { isRunning: isChecking, run: runCheck } = useRunning();
  const { isRunning: isResending, run: runResend } = useRunning();
  const [TimeLeft, secondsLeft, restartTimer] = useCountDownTimer();

  async function check() {
    markCodeUsed(code);
    try {
      isAccepted.current = await onNext(code);
    } finally {
      if (!isAccepted.current) releaseCode(code);
    }
    if (isAccepted.current) Toast.hide();
    return isAccepted.current;
  }

  async function submit({ isAutomatic = false } = {}) {
    if (isAccepted.current || (isAutomatic && isCodeUsed(code))) return;
    const isRight = await runCheck(check).catch(() => {
      unansweredCode.current = code;
    });
    if (isRight !== false || isAutomatic) return;
    const isUnsure = unansweredCode.current === code;
    Toast.show({ type: "error", text1: t(isUnsure ? "auth.verify_code.unsure" : "auth.verify_code.error") });
  }

  async function resend() {
    try {
      setCode((await onResend?.()) ?? "");
      restartTimer();
      Toast.show({ type: "success", text1: t("auth.verify_code.resent") });
    } catch {
      Toast.show({ type: "error", text1: t("auth.verify_code.resend_error") });
    }
  }

  useEffect(() => {
    if (initialCode) setCode(initialCode);
  }, [initialCode]);

  useEffect(() => {
    if (isComplete) submit({ isAutomatic: true });
  }, [isComplete]);

  return (
    <AuthSection
      id="auth-verifycode-section"
      fullHeight
      titleText={t("auth.verify_code.title")}
      subtitleText={<CodeReceiver login={data.login || data.reset} />}
    >
      <Form id="auth-verifycode-form">
        <PinCodeInput
          autoFocus
          name="pin"
          id="auth-verifycode-input"
          autoComplete="one-time-code"
          value={code}
          onChange={setCode}
        />
        <View {...elementId("auth-verifycode-Timer")}>
          <TimeLeft label={t("auth.verify_code.label")} />
        </View>
        <Button
          id="auth-verifycode-resend"
          type="clear"
          color="warning"
          title={t("auth.verify_code.resendCode")}
          disabled={secondsLeft > 0}
          loading={isResending}
          onPress={onResend ? () => runResend(resend) : onPrev}
        />
        <Button
          id="auth-verifycode-continue"
          size="lg"
          color="secondary"
          title={nextLabel}
          disabled={!isComplete}
          loading={isChecking}
          onPress={() => submit()}
        />
      </Form>
      <AuthLink id="auth-verifycode-signin" title={prevLabel} onPress={onPrev} />
    </AuthSection>
  );
}
