/*
 * Offers password sign-in by e-mail or by phone, with a radio button that chooses which form is
 * shown. Both forms get the same `onVerifyCode`, so the caller receives the credentials in one
 * place whichever way was used.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { RadioButton } from "#/components/inputs/RadioButton";
import type { Submit } from "#/components/inputs/useSubmission";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";
import { CredentialsForm, type PasswordCredentials } from "./CredentialsForm";

interface SignInProps {
  onVerifyCode: Submit<PasswordCredentials>;
  onForgotPassword: () => void;
}

/** Signs in with a password. Both ways keep what was typed while the other is shown. */
export function SignIn({ onVerifyCode, onForgotPassword }: SignInProps) {
  const { t } = useTranslation();
  // Starts with e-mail. The values must be the keys of the radio button's `options`, as `setMode`
  // receives the chosen key.
  const [mode, setMode] = useState("email");
  // Both forms stay mounted and only `isShown` changes. Drawing just the chosen one would unmount
  // the other and lose its state.
  return (
    <AuthSection
      id="auth-signin-section"
      titleText={t("auth.signIn.title")}
      subtitleText={t("auth.signIn.subtitle")}
    >
      <RadioButton
        normal
        id="mode"
        options={{ email: t("email"), phone: t("phone") }}
        value={mode}
        onChange={setMode}
      />
      <CredentialsForm mode="email" isShown={mode === "email"} onVerifyCode={onVerifyCode} />
      <CredentialsForm mode="phone" isShown={mode === "phone"} onVerifyCode={onVerifyCode} />
      <AuthLink id="auth-signin-forgot" title={t("auth.signIn.forgot")} onPress={onForgotPassword} />
    </AuthSection>
  );
}
