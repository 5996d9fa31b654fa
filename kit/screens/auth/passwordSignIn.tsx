/*
 * Plays through signing in and replacing a forgotten password. One step state picks which of three
 * forms is drawn, and the forms' callbacks move it on.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { ForgotPassword } from "#/features/auth/ForgotPassword";
import { ResetPassword } from "#/features/auth/ResetPassword";
import { SignIn } from "#/features/auth/SignIn";
import { answerLater } from "../../host/pace";
import type { Screen } from "../../screen";

type Step = "signIn" | "forgotPassword" | "resetPassword";

/** Any password signs in, and any address leads on to a new password. */
function PasswordSignIn() {
  const { t } = useTranslation();
  const [step, setStep] = useState<Step>("signIn");
  const toSignIn = () => setStep("signIn");

  // Turns a step into a form callback. The promise resolves to nothing on success and to a
  // translated message on failure, so the form gets the error as a value and not as a rejection.
  const accept = (next: () => void) => async () => {
    try {
      await answerLater(next);
    } catch {
      return t("unexpected_error");
    }
  };

  if (step === "forgotPassword")
    return <ForgotPassword onVerifyCode={accept(() => setStep("resetPassword"))} onSignIn={toSignIn} />;
  // Saving stores no password; the way back to signing in is onSignIn.
  if (step === "resetPassword")
    return <ResetPassword onSavePassword={() => answerLater(() => undefined)} onSignIn={toSignIn} />;
  return (
    <SignIn
      onVerifyCode={accept(() => Toast.show({ type: "success", text1: "Signed in" }))}
      onForgotPassword={() => setStep("forgotPassword")}
    />
  );
}

export const screen: Screen = {
  title: "Signing in with a password",
  tenants: ["ehr", "insurer", "admin"],
  Component: PasswordSignIn,
};
