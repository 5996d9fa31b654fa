/*
 * Takes an e-mail address and hands it, trimmed, to the page that sends a code. The resolver
 * checks the field on each change, and a press on the button goes through `handleSubmit`, then
 * `submit` from `useSubmission`, to `onVerifyCode`. A truthy result hides the toast on screen, and
 * the link below leads back through `onSignIn`.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { EmailInput, emailInputSchema } from "#/components/inputs/EmailInput";
import { FormField } from "#/components/inputs/FormField";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { type Submit, useSubmission } from "#/components/inputs/useSubmission";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";

interface ForgotPasswordProps {
  /** Gets the e-mail address. */
  onVerifyCode: Submit<string>;
  onSignIn: () => void;
}

export function ForgotPassword({ onVerifyCode, onSignIn }: ForgotPasswordProps) {
  const { t } = useTranslation();
  // The key `email` has to match the schema's key and the field's `name`, or the error would not
  // reach the input.
  const { control, handleSubmit } = useForm({
    defaultValues: { email: "" },
    resolver: zodResolver(z.object({ email: emailInputSchema(t) })),
    mode: "onChange",
  });
  const { isRunning, submit } = useSubmission(onVerifyCode);

  // The callback runs only once the resolver has accepted the entry, so an invalid address is not
  // submitted.
  const send = handleSubmit(async (typed) => {
    if (await submit(typed.email.trim())) Toast.hide();
  });

  return (
    <AuthSection
      id="auth-forgotpassword-section"
      titleText={t("auth.forgot_password.title")}
      subtitleText={t("auth.forgot_password.subtitle")}
    >
      <Form id="auth-forgotpassword-form">
        <FormField
          control={control}
          name="email"
          input={EmailInput}
          id="auth-forgotpassword-email"
          label={t("auth.forgot_password.email.label")}
          placeholder={t("auth.forgot_password.email.placeholder")}
        />
        <SubmitButton
          control={control}
          id="auth-forgotpassword-send"
          title={t("auth.forgot_password.send")}
          loading={isRunning}
          onPress={send}
        />
      </Form>
      <AuthLink
        id="auth-forgotpassword-signin"
        title={t("auth.forgot_password.sign_in")}
        onPress={onSignIn}
      />
    </AuthSection>
  );
}
