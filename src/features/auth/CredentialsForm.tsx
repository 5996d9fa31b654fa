/*
 * Draws the sign-in form for either an email address or a phone number and hands valid entries to
 * `onVerifyCode`. `LOGINS` supplies what differs between the modes, while both keep their entry in
 * the same `login` field. A press runs `handleSubmit`, which validates, then `credentials`, which
 * shapes the entry by mode, and then `submit`, whose progress the button shows.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { TFunction } from "i18next";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { EmailInput, emailInputSchema } from "#/components/inputs/EmailInput";
import { FormField } from "#/components/inputs/FormField";
import { isPhoneEntry } from "#/components/inputs/isPhoneEntry";
import { PasswordInput } from "#/components/inputs/PasswordInput";
import { PhoneNumberInput, type PhoneNumberInputProps } from "#/components/inputs/PhoneNumberInput";
import { passwordInputSchema } from "#/components/inputs/passwordInputSchema";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { type Submit, useSubmission } from "#/components/inputs/useSubmission";
import { eitherSpelling, oneSpelling } from "./eitherSpelling";

/**
 * `mode` tells the variants apart, so checking it gives access to the matching field.
 */
export type PasswordCredentials =
  | { mode: "email"; email: string; password: string }
  | { mode: "phone"; phoneNumber: string; password: string };

type Mode = PasswordCredentials["mode"];

/**
 * Defined outside the form because a component created during a render would be a new type each
 * time, and its input would be mounted again and lose focus.
 */
const PhoneAsTyped = (props: PhoneNumberInputProps) => <PhoneNumberInput {...props} asTyped />;

/**
 * Only the check works on the result of `oneSpelling`; `refine` leaves the value as typed, and
 * that is what gets submitted.
 */
const phoneSchema = (t: TFunction) =>
  z.string().refine((typed) => isPhoneEntry(oneSpelling(typed)), { error: t("ui.phone_number_input.error") });

/**
 * The schemas are functions of `t`, so their error texts follow the language in use.
 */
const LOGINS = {
  email: {
    label: "auth.signIn.email.label",
    placeholder: "auth.signIn.email.placeholder",
    id: "auth-signin-form-email",
    Input: EmailInput,
    schema: emailInputSchema,
  },
  phone: {
    label: "auth.signIn.phoneNumber.label",
    placeholder: "auth.signIn.phoneNumber.placeholder",
    id: "auth-signin-form-phone",
    Input: PhoneAsTyped,
    schema: phoneSchema,
  },
} as const;

const credentials = (mode: Mode, login: string, password: string): PasswordCredentials =>
  mode === "email" ? { mode, email: login.trim(), password } : { mode, phoneNumber: login, password };

interface CredentialsFormProps {
  mode: Mode;
  /**
   * A form that isn't shown stays mounted, so what was typed into it is still there when it
   * returns.
   */
  isShown: boolean;
  onVerifyCode: Submit<PasswordCredentials>;
}

export function CredentialsForm({ mode, isShown, onVerifyCode }: CredentialsFormProps) {
  const { t } = useTranslation();
  const { label, placeholder, id, Input, schema } = LOGINS[mode];
  const { control, handleSubmit } = useForm({
    defaultValues: { login: "", password: "" },
    resolver: zodResolver(z.object({ login: schema(t), password: passwordInputSchema(t) })),
    mode: "onChange",
  });
  const { isRunning, submit } = useSubmission(async (entered: PasswordCredentials) => {
    if (entered.mode === "email") return onVerifyCode(entered);
    // Repeats the request with the same password and only the number exchanged.
    const verify = (phoneNumber: string) => onVerifyCode({ ...entered, phoneNumber });
    // `onVerifyCode` may answer with an error text, as it does in the first step of signing in.
    // `Boolean` takes such a text as a failed try and an undefined answer as success.
    return (await eitherSpelling(entered.phoneNumber, verify, Boolean)).answer;
  });

  const send = handleSubmit(async (typed) => {
    // A message on screen is hidden only if `submit` gives a truthy result, so one raised by a
    // failed try stays readable.
    if (await submit(credentials(mode, typed.login, typed.password))) Toast.hide();
  });

  return (
    <Form id={`auth-signin-form-${mode}-form`} style={!isShown && styles.hidden}>
      <FormField
        control={control}
        name="login"
        input={Input}
        id={id}
        label={t(label)}
        placeholder={t(placeholder)}
      />
      <FormField
        control={control}
        name="password"
        input={PasswordInput}
        id="auth-signin-form-password"
        label={t("auth.signIn.password.label")}
        placeholder={t("auth.signIn.password.placeholder")}
        inputProps={{ autoComplete: "current-password" }}
      />
      <SubmitButton
        control={control}
        id="auth-signin-form-continue"
        title={t("auth.signIn.continue")}
        loading={isRunning}
        onPress={send}
      />
    </Form>
  );
}

const styles = StyleSheet.create({ hidden: { display: "none" } });
