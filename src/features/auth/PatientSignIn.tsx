/*
 * Collects a phone number and a birth date, checks both on each change and passes them on
 * unchanged once they are valid. One date limit, taken when the component mounts, serves both the
 * resolver and the date picker, so that the picker's bound and the validation agree.
 * `useSubmission` wraps the caller's `onVerifyCode` and tells the button when to show that it is
 * busy.
 */
import { type PropsWithChildren, useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Form } from "#/components/foundation/Form";
import { FormField } from "#/components/inputs/FormField";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { type Submit, useSubmission } from "#/components/inputs/useSubmission";
import { DateInput } from "#/components/pickers/DateInput";
import { latestAdultBirthDate } from "#/fhir/adulthood";
import type { PatientLoginRequest } from "#/services/signInRequests";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";
import { signInResolver } from "./signInResolver";

/**
 * The children are drawn last, below the sign-up link, so a caller can add links of its own, as
 * `SignInAgain` does through its credentials step with signing out.
 */
type PatientSignInProps = PropsWithChildren<{
  onVerifyCode: Submit<PatientLoginRequest>;
  /** Without it there is no way to it. */
  onPatientSignUp?: () => void;
}>;

/** Asks for a one-time code by phone number and birth date. */
export function PatientSignIn({ onVerifyCode, onPatientSignUp, children }: PatientSignInProps) {
  const { t } = useTranslation();
  // The function itself is passed, not its result, so React calls it on mounting and keeps the
  // value over later renders. A form left open past midnight keeps the limit that it started with.
  const [latestBirthDate] = useState(latestAdultBirthDate);
  // Both entries start as empty strings, which keeps the form's values defined from the first
  // render. The two keys must stay the same as the `name` of each field below.
  const { control, handleSubmit } = useForm({
    defaultValues: { phoneNumber: "", birthDate: "" },
    resolver: signInResolver(t, latestBirthDate),
    mode: "onChange",
  });
  const { isRunning, submit } = useSubmission(onVerifyCode);

  return (
    <AuthSection
      id="auth-patientsignin-section"
      titleText={t("auth.patientSignIn.title")}
      subtitleText={t("auth.patientSignIn.subtitle")}
    >
      <Form id="auth-patientsignin-form">
        <FormField
          control={control}
          name="phoneNumber"
          input={PhoneNumberInput}
          asTyped
          id="auth-patientsignin-phonenumber"
          label={t("auth.patientSignIn.phoneNumber.label")}
          placeholder={t("auth.patientSignIn.phoneNumber.placeholder")}
        />
        <FormField
          control={control}
          name="birthDate"
          input={DateInput}
          id="auth-patientsignin-form-birthdate"
          label={t("auth.patientSignIn.birthDate.label")}
          placeholder={t("auth.patientSignIn.birthDate.placeholder")}
          maxDate={latestBirthDate}
        />
        <SubmitButton
          control={control}
          id="auth-patientsignin-form-continue"
          title={t("auth.patientSignIn.continue")}
          loading={isRunning}
          onPress={handleSubmit(submit)}
        />
      </Form>
      {onPatientSignUp && (
        <AuthLink
          id="auth-patientsignin-signup"
          title={t("auth.patientSignIn.signUp")}
          onPress={onPatientSignUp}
        />
      )}
      {children}
    </AuthSection>
  );
}
