/*
 * Lets the user choose a new password, typed twice, and saves it through `onSavePassword`. A valid
 * form goes through `handleSubmit` and `run` to `save`, which shows a toast for success or
 * failure. After a success the same button changes its title and its task: it then calls
 * `onSignIn` instead of saving again.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { useRunning } from "#/components/foundation/useRunning";
import { FormField } from "#/components/inputs/FormField";
import { PasswordInput } from "#/components/inputs/PasswordInput";
import { passwordInputSchema } from "#/components/inputs/passwordInputSchema";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";

interface ResetPasswordProps {
  /** A promise is awaited: the password counts as saved once it resolves. */
  onSavePassword: (password: string) => unknown;
  /**
   * Serves two ways out: the cancel link at any time, and the main button once the password is
   * saved.
   */
  onSignIn: () => void;
}

/**
 * In milliseconds, as `pause` hands it to `setTimeout`.
 */
const SHORTEST_SAVE = 2000;
/**
 * Resolves after the given time and does not reject, so in `save` a failure can come only from the
 * saving itself.
 */
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export function ResetPassword({ onSavePassword, onSignIn }: ResetPasswordProps) {
  const { t } = useTranslation();
  // Goes from false to true and is not set back, so another password can be saved only after the
  // component has been mounted anew.
  const [isSaved, setIsSaved] = useState(false);
  const { isRunning, run } = useRunning();
  const { control, handleSubmit, trigger } = useForm({
    defaultValues: { password: "", passwordConfirmation: "" },
    resolver: zodResolver(
      z
        .object({ password: passwordInputSchema(t), passwordConfirmation: passwordInputSchema(t) })
        .refine(({ password, passwordConfirmation }) => password === passwordConfirmation, {
          error: t("auth.reset_password.error"),
          path: ["passwordConfirmation"],
          // The two entries are compared only when neither has an issue of its own. Otherwise a
          // password that breaks the rules would bring up the mismatch message as well.
          when: ({ issues }) => issues.length === 0,
        }),
    ),
    mode: "onChange",
  });

  async function save(typed: { password: string }) {
    try {
      // Waits for both promises: a save that takes 300 ms counts as done after 2000 ms, one that
      // takes 3500 ms after 3500 ms. A rejection does not wait for the pause and goes straight to
      // the catch. A callback that returns no promise counts as saved when the pause ends.
      await Promise.all([onSavePassword(typed.password), pause(SHORTEST_SAVE)]);
      Toast.show({ type: "success", text1: t("auth.reset_password.success") });
      setIsSaved(true);
    } catch {
      // `isSaved` is still false here, so the button goes on saving and the user can try again
      // with the same entries.
      showUnexpectedError();
    }
  }

  // An edit of the first password also checks the confirmation again. In the `onChange` mode a
  // change updates the error of its own field, so without `trigger` the confirmation could keep an
  // outdated message after the first password was corrected.
  return (
    <AuthSection
      id="auth-resetpassword-section"
      titleText={t("auth.reset_password.title")}
      subtitleText={t("auth.reset_password.subtitle")}
    >
      <Form id="auth-resetpassword-form">
        <FormField
          control={control}
          name="password"
          input={PasswordInput}
          onChange={() => trigger("passwordConfirmation")}
          id="auth-resetpassword-password"
          label={t("auth.reset_password.password.label")}
          placeholder={t("auth.reset_password.password.placeholder")}
          inputProps={{ autoComplete: "new-password" }}
        />
        <FormField
          control={control}
          name="passwordConfirmation"
          input={PasswordInput}
          id="auth-resetpassword-passwordconfirmation"
          label={t("auth.reset_password.password_confirmation.label")}
          placeholder={t("auth.reset_password.password_confirmation.placeholder")}
          inputProps={{ autoComplete: "new-password" }}
        />
        <SubmitButton
          control={control}
          id="reset-password"
          title={t(isSaved ? "auth.reset_password.sign_in" : "auth.reset_password.save")}
          loading={isRunning}
          onPress={isSaved ? onSignIn : handleSubmit((typed) => run(() => save(typed)))}
        />
      </Form>
      <AuthLink id="auth-resetpassword-signin" title={t("auth.reset_password.cancel")} onPress={onSignIn} />
    </AuthSection>
  );
}
