import { zodResolver } from "@hookform/resolvers/zod";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { RadioButton } from "#/components/inputs/RadioButton";
import { useFormField } from "#/components/inputs/useFormField";
import { DateInput } from "#/components/pickers/DateInput";
import { firstNameSchema, lastNameSchema } from "#/fhir/personNames";
import type { PatientRegisterRequest } from "#/services/signInRequests";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";
import { adultBirthDateSchema, latestAdultBirthDate } from "./adultBirthDate";
import { SubmitButton } from "./SubmitButton";
import { TermsSwitch } from "./TermsSwitch";
import { type Submit, useSubmission } from "./useSubmission";

interface PatientSignUpProps {
  onVerifyCode: Submit<PatientRegisterRequest>;
  onPatientSignIn: () => void;
}

interface SignUpEntries extends Omit<PatientRegisterRequest, "terms"> {
  terms: boolean;
}

const START: SignUpEntries = {
  gender: "male",
  firstName: undefined,
  lastName: "",
  birthDate: "",
  phone: "",
  terms: false,
};

/** Opens an account for a new patient. */
export function PatientSignUp({ onVerifyCode, onPatientSignIn }: PatientSignUpProps) {
  const { t } = useTranslation();
  const [latestBirthDate] = useState(latestAdultBirthDate);
  const { control, handleSubmit } = useForm({
    defaultValues: START,
    resolver: zodResolver(
      z.object({
        gender: z.enum(["male", "female"]),
        firstName: firstNameSchema(t("auth.patientSignUp.firstName.error")),
        lastName: lastNameSchema(t("auth.patientSignUp.lastName.error")),
        birthDate: adultBirthDateSchema(t, latestBirthDate),
        phone: phoneNumberInputSchema(t),
        terms: z.boolean().refine(Boolean),
      }),
    ),
    mode: "onChange",
  });
  const { error: _never, ...gender } = useFormField(control, "gender");
  const firstName = useFormField(control, "firstName");
  const lastName = useFormField(control, "lastName");
  const birthDate = useFormField(control, "birthDate");
  const phone = useFormField(control, "phone");
  const terms = useFormField(control, "terms");
  const { isRunning, submit } = useSubmission(onVerifyCode);

  return (
    <AuthSection
      id="auth-patientsignup-section"
      titleText={t("auth.patientSignUp.title")}
      subtitleText={t("auth.patientSignUp.subtitle")}
    >
      <Form id="auth-patientsignup-form">
        <RadioButton
          {...gender}
          id="auth-patientsignup-gender"
          label={t("auth.patientSignUp.gender.label")}
          options={{
            male: t("auth.patientSignUp.gender.male"),
            female: t("auth.patientSignUp.gender.female"),
          }}
        />
        <TextInput
          {...firstName}
          name="firstName"
          id="auth-patientsignup-firstname"
          label={t("auth.patientSignUp.firstName.label")}
          placeholder={t("auth.patientSignUp.firstName.placeholder")}
          inputProps={{ autoComplete: "given-name" }}
        />
        <TextInput
          {...lastName}
          name="lastName"
          id="auth-patientsignup-lastname"
          label={t("auth.patientSignUp.lastName.label")}
          placeholder={t("auth.patientSignUp.lastName.placeholder")}
          inputProps={{ autoComplete: "family-name" }}
        />
        <DateInput
          {...birthDate}
          name="birthDate"
          id="auth-patientsignup-birthdate"
          label={t("auth.patientSignUp.birthDate.label")}
          placeholder={t("auth.patientSignUp.birthDate.placeholder")}
          maxDate={latestBirthDate}
        />
        <PhoneNumberInput
          {...phone}
          name="phone"
          id="auth-patientsignup-phonenumber"
          label={t("auth.patientSignUp.phoneNumber.label")}
          placeholder={t("auth.patientSignUp.phoneNumber.placeholder")}
        />
        <TermsSwitch checked={terms.value} onChange={terms.onChange} />
        <SubmitButton
          control={control}
          id="auth-patientsignup-continue"
          title={t("auth.patientSignUp.continue")}
          loading={isRunning}
          onPress={handleSubmit((values) => submit({ ...values, terms: true }))}
        />
      </Form>
      <AuthLink
        id="auth-patientsignup-signin"
        title={t("auth.patientSignUp.signIn")}
        onPress={onPatientSignIn}
      />
    </AuthSection>
  );
}
